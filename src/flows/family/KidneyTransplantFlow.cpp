#include "flows/family/KidneyTransplantFlow.h"

#include "life/GameManager.h"
#include "life/Outside.h"
#include "life/person/Illness.h"
#include "stage/Event.h"

KidneyTransplantFlow::KidneyTransplantFlow()
{
    addEventListener(Event::ADDED_TO_STAGE, this, &KidneyTransplantFlow::playScene);
}

void KidneyTransplantFlow::playScene()
{
    Outside::Scene scene;
    scene.name = "KidneyTransplantCutScene";
    scene.whenBlack = whileAlive(this, [this] {
        life().illness().gaveKidney();
        hide();
    });
    Outside::instance().playScene(scene);
}
