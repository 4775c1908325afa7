/*
 * Shows one of two groups of buttons in the same place: a greeting and Play for a player who is
 * logged in, the ways to log in or sign up for the others. Both groups are built once, and greet()
 * switches between them by asking Parse. It runs at the start, after a Facebook login and when the
 * sign-up or login form closes. Forms go through open(), which remembers the form and what has to
 * follow when it closes.
 */
#include "menus/MainMenuScene.h"

#include "app/MenuConfirmPopup.h"
#include "app/Root.h"
#include "base/Constants.h"
#include "base/Settings.h"
#include "life/GameManager.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "menus/ForgotPasswordForm.h"
#include "menus/LoginForm.h"
#include "menus/PrivacyLine.h"
#include "menus/SignUpForm.h"
#include "online/Facebook.h"
#include "stage/AssetManager.h"
#include "stage/Stage.h"
#include "stage/TextField.h"
#include "velos/ButtonCustom.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/SoundManager.h"
#include "velos/TweenUtils.h"

namespace {

constexpr double BUTTONS_TOP = 254, ABOVE_BUTTONS = 206;

void placeInMiddle(DisplayObject& object, double y)
{
    object.setPosition((Stage::WIDTH - object.width()) / 2, y);
}

}

MainMenuScene::MainMenuScene()
    : Scene("MainMenuScene")
    , _home(addChild(std::make_shared<Container>()))
    , _waysIn(addChild(std::make_shared<Container>()))
{
    SoundManager::playBgm(Sounds::BGM_MAIN);
    SoundManager::stopAmbient();
    addCorners();
    addGreeting();
    addWaysIn();
    // greet() writes to _greeting, which addGreeting() makes, so it can't come earlier.
    greet();
    _facebookLogin.loggedInSignal.add(this, &MainMenuScene::greet);
}

void MainMenuScene::addCorners()
{
    constexpr double MARGIN = 10, STEP = 52;
    const auto add = [this](const char* picture, double x, auto whenTapped) {
        addChild(makeButton(picture, this, whenTapped))->setPosition(x, MARGIN);
    };
    // The last button gets 44 units before the margin. The left pair stands at x 10 and 62, the
    // right pair at right - 52 and right.
    const double right = Stage::WIDTH - MARGIN - 44;
    const auto addLink = [&](const char* picture, double x, const char* question, const char* address) {
        // Copies the keys, because the tap comes after addCorners() has returned. The texts are
        // looked up only then.
        add(picture, x, [=] { askToOpen(MiscText::getText(question), MiscText::getText(address)); });
    };
    addLink(Textures::BTN_CONTACT, MARGIN, MiscText::POPUP_OPEN_NATIVE_EMAIL, MiscText::URL_CONTACT);
    addLink(Textures::BTN_FACEBOOK, MARGIN + STEP, MiscText::POPUP_OPEN_NATIVE_FACEBOOK, MiscText::URL_FACEBOOK);
    add(Textures::BTN_MONEY_TOOLS, right - STEP, [this] { moneyToolsSignal.dispatch(); });
    add(Textures::BTN_SETTINGS, right, [this] { optionsSignal.dispatch(); });
}

void MainMenuScene::addGreeting()
{
    constexpr double WIDTH = 260, HEIGHT = 36, ROUNDING = 24, MARGIN = 12;
    const auto plate = _home->addChild(std::make_shared<RoundedQuad>(WIDTH, HEIGHT, ROUNDING, 0));
    plate->setAlpha(0.5);
    placeInMiddle(*plate, ABOVE_BUTTONS + 4);
    _greeting = _home->addChild(makeText("", WIDTH - 2 * MARGIN, 24, 20, 0xFFFFFF)); // one line
    placeInMiddle(*_greeting, plate->y() + 6);
    const auto play = _home->addChild(std::make_shared<ButtonMenu>(MiscText::getText(MiscText::TITLE_PLAY)));
    placeInMiddle(*play, BUTTONS_TOP);
    play->addEventListener(Event::TRIGGERED, this, [this] {
        // The mode is set before the signal goes out, so whoever listens finds it in place.
        life().setMode(GameManager::MODE_SIMULATOR);
        playSignal.dispatch();
    });
    TweenUtils::bringIn(*_home, 0, 9);
}

void MainMenuScene::addWaysIn()
{
    constexpr double GAP = 12, LINE_HEIGHT = 20, MARGIN = 8;
    const auto facebook = _waysIn->addChild(std::make_shared<ButtonCustom>(
        AssetManager::instance().getTexture(Textures::BTN_FACEBOOK_LOGIN), "LOGIN WITH FACEBOOK"));
    placeInMiddle(*facebook, ABOVE_BUTTONS);
    facebook->title().setFontSize(17);
    facebook->title().setWidth(facebook->width() - 46);
    facebook->title().setX(38); // beside the picture
    facebook->addEventListener(Event::TRIGGERED, this, &MainMenuScene::loginWithFacebook);

    const auto privacy
        = std::make_shared<PrivacyLine>("By logging in via Facebook, you agree to our", Constants::SCENE_FONT_COLOR);
    // The paper takes its width from the line, so the line is made first, but it is added after
    // the paper to lie on top of it. The paper's y is 206 - 20 - 3 = 183, which leaves 3 units
    // above the Facebook button.
    const auto paper = _waysIn->addChild(std::make_shared<RoundedQuad>(privacy->width() + MARGIN, LINE_HEIGHT, 16));
    paper->setAlpha(0.8);
    placeInMiddle(*paper, ABOVE_BUTTONS - LINE_HEIGHT - 3);
    _waysIn->addChild(privacy)->setPosition(paper->x() + MARGIN, paper->y() + 2);
    privacy->addEventListener(Event::TRIGGERED, this, &MainMenuScene::readPrivacyPolicy);

    const auto signUp = _waysIn->addChild(std::make_shared<ButtonMenu>("SIGN UP"));
    // With a gap of 12, this button ends 6 units left of the middle and the next one starts 6
    // units right of it.
    signUp->setPosition(Stage::WIDTH / 2 - GAP / 2 - signUp->width(), BUTTONS_TOP);
    signUp->addEventListener(Event::TRIGGERED, this, &MainMenuScene::signUp);
    const auto login = _waysIn->addChild(std::make_shared<ButtonMenu>("LOGIN"));
    login->setPosition(Stage::WIDTH / 2 + GAP / 2, BUTTONS_TOP);
    login->addEventListener(Event::TRIGGERED, this, &MainMenuScene::login);
    TweenUtils::bringIn(*_waysIn, 0, 9);
}

// A form that closes doesn't tell whether it succeeded, so Parse is asked again: after a cancelled
// login the ways in stay visible. A player without a name reads just "Hello!".
void MainMenuScene::greet()
{
    const std::string name = Parse::getName();
    _greeting->setText(name.empty() ? "Hello!" : "Hello, " + name + "!");
    _home->setVisible(Parse::isLoggedIn());
    _waysIn->setVisible(!Parse::isLoggedIn());
}

void MainMenuScene::signUp()
{
    const auto form = std::make_shared<SignUpForm>();
    form->privacySignal.add(this, &MainMenuScene::readPrivacyPolicy);
    open(form, &MainMenuScene::greet);
}

void MainMenuScene::login()
{
    const auto form = std::make_shared<LoginForm>();
    form->forgottenSignal.add(this, &MainMenuScene::recoverPassword);
    open(form, &MainMenuScene::greet);
}

// The new form takes the place of the login form, which is hidden only if it still exists. When
// the new one closes, login() makes a fresh login form.
void MainMenuScene::recoverPassword()
{
    if (const auto form = _form.lock())
        form->hide();
    open(std::make_shared<ForgotPasswordForm>(), &MainMenuScene::login);
}

void MainMenuScene::open(const std::shared_ptr<AccountForm>& form, void (MainMenuScene::*afterwards)())
{
    // A weak pointer, so the scene doesn't keep a form alive that has closed.
    _form = form;
    form->closedSignal().add(this, afterwards);
    form->show();
}

void MainMenuScene::loginWithFacebook()
{
    if (Facebook::isSupported())
        _facebookLogin.start();
    else
        Root::confirmPopup().tell("Facebook Login is not supported on this platform.");
}

void MainMenuScene::readPrivacyPolicy()
{
    const std::string host = setting("WEBSITE_HOST");
    // Without a host, openPage() gets the empty string and not an address that lacks its host.
    openPage(host.empty() ? host : "https://" + host + "/privacy-policy/");
}
