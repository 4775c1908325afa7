#include "life/person/KidneyTransplant.h"

#include "life/GameManager.h"
#include "life/person/Attributes.h"

void KidneyTransplant::recover()
{
    life().attributes().addPoint(Attributes::HEALTH, -30);
}
