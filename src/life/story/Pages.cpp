#include "life/story/Pages.h"

#include "base/Log.h"
#include "life/questions/DialogParser.h"
#include "life/questions/Question.h"
#include "life/questions/TableQuestion.h"
#include "life/story/GameEventParser.h"

namespace {

// More than any event takes, however often the player goes back.
constexpr int MOST_PAGES = 1000;

// Takes the answer that costs least; but whoever was sent back here takes another.
void answerUnseen(Question& page, int visits)
{
    page.open();
    if (page.answer() == Question::CHOICE) {
        const int choices = int(page.choices().size());
        const int choice = choices - visits % choices;
        return page.onChoice(page.choices()[std::size_t(choice - 1)].isOpen ? choice : choices + 1 - choice);
    }
    if (page.answer() == Question::LIST)
        page.choose(1);
    else if (page.answer() == Question::AMOUNT)
        page.choose(page.budget().lowest);
    else if (page.answer() == Question::WORD && page.word().empty())
        page.write("Anything");
    if (page.answer() == Question::YES_NO && visits == 0)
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
    _host.ask = [this, lifetime = lifetime()](const std::shared_ptr<Question>& question) {
        if (lifetime.expired())
            return;
        _question = question;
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
    _question = nullptr;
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
    } else if (type == EventViewData::TYPE_DIALOG) {
        const auto question = _question = ask();
        if (question && page().className != "EmptyDialog")
            return false;
        if (question)
            question->ok();
        else
            logWarning("Script: there is no dialog \"" + page().className + "\"");
    }
    if (_currentPage == current)
        ++_currentPage;
    return true;
}

std::shared_ptr<Question> Pages::ask() const
{
    if (!isTableDialog(page()))
        return Question::create(page().className, page().data, _notes, _host);
    return page().dialogData ? TableQuestion::create(*page().dialogData, page().data, _notes, _host) : nullptr;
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
        const auto question = pages.question();
        if (question)
            answerUnseen(*question, visits[question->name()]++);
        if (pages.currentPage() == page && pages.question() == question)
            pages.next();
    }
    return pages.isOver();
}
