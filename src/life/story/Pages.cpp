#include "life/story/Pages.h"

#include "base/Log.h"
#include "life/story/DialogParser.h"
#include "life/story/GameEventParser.h"
#include "life/story/OwnPage.h"
#include "life/story/PageActions.h"

namespace {

// More than any event takes, however often the player goes back.
constexpr int MOST_PAGES = 1000;

// Takes the answer that costs least.
void answerUnseen(PageActions& page)
{
    const std::string& table = page.row().type();
    page.open();
    if (table == "Mcq")
        return page.onChoice(int(page.choices().size()));
    if (table.starts_with("YesNo"))
        return page.no();
    if (table.starts_with("Scrubber"))
        page.choose(page.row().min());
    page.ok();
}

// The same; but whoever was sent back here takes another.
void answerUnseen(OwnPage& page, int visits)
{
    page.open();
    if (page.answer() == OwnPage::CHOICE) {
        const int choices = int(page.choices().size());
        const int choice = choices - visits % choices;
        return page.onChoice(page.choices()[std::size_t(choice - 1)].isOpen ? choice : choices + 1 - choice);
    }
    if (page.answer() == OwnPage::LIST)
        page.choose(1);
    else if (page.answer() == OwnPage::AMOUNT)
        page.choose(page.budget().lowest);
    else if (page.answer() == OwnPage::WORD && page.word().empty())
        page.write("Anything");
    if (page.answer() == OwnPage::YES_NO && visits == 0)
        page.no();
    else
        page.ok();
}

bool isTableDialog(const EventPage& page)
{
    const std::vector<std::string>& classes = DialogParser::tableDialogs();
    return page.type == EventViewData::TYPE_DIALOG
        && std::find(classes.begin(), classes.end(), page.className) != classes.end();
}

}

Pages::Pages(std::shared_ptr<const EventViewData> event, PageHost host)
    : _event(std::move(event))
    , _host(std::move(host))
    , _notes(std::make_shared<PageNotes>())
{
    // A page may be answered after the event was left.
    _host.move = [this, lifetime = lifetime()](int pages) {
        if (!lifetime.expired())
            move(pages);
    };
    _host.ask = [this, lifetime = lifetime()](const std::shared_ptr<OwnPage>& question) {
        if (lifetime.expired())
            return;
        _ownPage = question;
        pageSignal.dispatch();
    };
}

Pages::~Pages() = default;

// Where a branch begins, the page above it is the end of another one: going
// back means the question before, not the end of the event.
void Pages::move(int pages)
{
    const int target = _currentPage + pages;
    const auto endsHere
        = [](const EventPage& page) { return page.dialogData && page.dialogData->id() == "EndEventDialog"; };
    if (pages == -1 && target >= 0 && endsHere(_event->pages()[std::size_t(target)]))
        return goTo(_askedBefore);
    if (!_isPassing)
        _askedBefore = _currentPage;
    goTo(target);
}

void Pages::goTo(int page)
{
    _currentPage = page;
    _actions = nullptr;
    _ownPage = nullptr;
    // What a page does in passing may name the next one: it is opened below.
    if (_isPassing)
        return;
    _isPassing = true;
    int passed = 0;
    while (passOver()) {
        if (++passed > MOST_PAGES) {
            logWarning("Script: an event never comes to an end");
            _currentPage = -1;
        }
    }
    _isPassing = false;
    pageSignal.dispatch();
}

// Deals with the current page if it needs nobody, and steps on.
bool Pages::passOver()
{
    const int current = _currentPage;
    const int type = _event->getPageType(current);
    _isOver = type < 0;
    if (_isOver || type == EventViewData::TYPE_CHAT || type == EventViewData::TYPE_FLOW)
        return false;

    if (type == EventViewData::TYPE_FUNCTION) {
        _event->runFunction(current);
    } else if (isTableDialog(page())) {
        if (page().dialogData) {
            _actions = PageActions::create(*page().dialogData, page().data, _notes, _host);
            if (page().className != "EmptyDialog")
                return false;
            const auto actions = _actions;
            actions->ok();
        } else {
            logWarning("Script: a " + page().className + " has no row");
        }
    } else if (type == EventViewData::TYPE_DIALOG) {
        _ownPage = OwnPage::create(page().className, page().data, _notes, _host);
        if (_ownPage)
            return false;
        logWarning("Script: there is no dialog \"" + page().className + "\"");
    }
    if (_currentPage == current)
        ++_currentPage;
    return true;
}

bool Pages::playThrough(const std::string& eventId, int data)
{
    const std::shared_ptr<const EventViewData> event = GameEventParser::getEventDetails(eventId, data);
    return !event || playThrough(event);
}

bool Pages::playThrough(const std::shared_ptr<const EventViewData>& event)
{
    Pages pages{event, {}};
    pages.start();
    std::map<std::string, int> visits;
    for (int answers = 0; !pages.isOver() && answers < MOST_PAGES; ++answers) {
        const int page = pages.currentPage();
        const auto ownPage = pages.ownPage();
        if (const auto actions = pages.actions())
            answerUnseen(*actions);
        else if (ownPage)
            answerUnseen(*ownPage, visits[ownPage->name()]++);
        if (pages.currentPage() == page && pages.ownPage() == ownPage)
            pages.next();
    }
    return pages.isOver();
}
