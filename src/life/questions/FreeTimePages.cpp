/*
 * Asks the player about broken belongings, hobbies, friends and birthdays; freeTimePages() ties
 * each dialog name to its kind of question and its maker. prepare() draws or computes what is
 * offered, and the answer handlers then charge or credit the shared life() and move on. The three
 * hobby pages work as a chain through _notes: FirstHobby clears the count, HobbyName leaves a
 * name, and HobbyCost turns it into a recurring expense and raises the count. Prices from tables
 * are inflated once in prepare(), so the handlers use them as they are.
 */
#include "base/Text.h"
#include "base/Utils.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Income.h"
#include "life/money/Items.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/person/Attributes.h"
#include "life/person/Player.h"
#include "life/person/SpecialEvents.h"
#include "life/person/Thoughts.h"
#include "life/questions/Questions.h"
#include "life/story/Sounds.h"
#include "life/story/Textures.h"
#include "life/tables/SystemData.h"
#include "life/words/DialogText.h"
#include "life/words/ExpenseTitle.h"
#include "life/words/IncomeTitle.h"
#include "life/words/MiscText.h"

#include <algorithm>

namespace {

class BrokenItem : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        // It has to be replaced, so a laptop doesn't break where there is only money for a phone.
        std::vector<ItemPurchaseData> items = Items::getAllItemsPersonal();
        // Goes by the lowest price at today's prices; an item that costs exactly the cash savings
        // stays in.
        const auto isTooDear = [](const ItemPurchaseData& item) {
            return inflated(item.costLow, item.priceStep()) > life().account().cashSavings();
        };
        // If everything is too dear the list stays whole, because erasing would leave nothing to
        // draw from.
        if (!std::all_of(items.begin(), items.end(), isTooDear))
            std::erase_if(items, isTooDear);
        const ItemPurchaseData& item = items[std::size_t(Utils::getRandomInt(0, int(items.size()) - 1))];
        const int step = item.priceStep();
        const int highest = inflated(item.costHigh, step);
        _item = item.name;
        _look.knob = Textures::SCRUBBER_CIRCLE_SHOPPING;
        say();
        // Comes after say(), since the replacement works on the page's text.
        _text = replaceAll(_text, DialogText::ITEM, _item);
        // The start is half the highest price, cut down to a whole step before inflation: for 500
        // and a step of 20, 250 / 20 * 20 = 240.
        setBudget({inflated(item.costLow, step), highest, highest, highest, step,
            inflated(item.costHigh / 2 / step * step, step)});
    }

    void onOk() override
    {
        pay({today(), _item, chosen()}, [this] { move(1); });
    }

    // Kept from prepare() so that the expense in onOk() bears the name of the item that was drawn.
    std::string _item;
};

// What the pages about hobbies remember for each other.
constexpr int HOBBY_COUNT = 1, HOBBY_NAME = 2, HOBBY_COST = 3;

class FirstHobby : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _notes->set(HOBBY_COUNT, 0);
        say();
        life().thoughts().renewDefaultThoughts();
    }
    void onBack() override { move(6); }
};

class HobbyName : public Question {
public:
    using Question::Question;

    // Spaces alone don't count as a name.
    bool isReady() const override { return !trim(word()).empty(); }

private:
    static constexpr int NEW_HOBBY = 1;

    void prepare() override
    {
        _hasBackButton = true;
        // Starting afresh sets the count to 0, so the next new hobby is stored under number 0. Any
        // other type goes on counting.
        if (type() == NEW_HOBBY)
            _notes->set(HOBBY_COUNT, 0);
        if (const auto* before = _notes->get<std::string>(HOBBY_NAME))
            _word = *before;
        say();
    }

    // Notes the raw text as it is written, so prepare() can put it back when the player returns to
    // this page. onOk() replaces it with the trimmed and capitalised name.
    void onWritten() override { _notes->set(HOBBY_NAME, word()); }

    void onOk() override
    {
        _notes->set(HOBBY_NAME, Utils::capitalizeFirstLetters(trim(word())));
        move(1);
    }

    // After the first hobby, back leads to the question whether there are more.
    void onBack() override
    {
        const int* count = _notes->get<int>(HOBBY_COUNT);
        // With no count noted, or a count of 0, this is still the first hobby.
        move(count && *count > 0 ? 2 : -1);
    }
};

// The type is the number of a hobby that the player has, none for a new one.
class HobbyCost : public Question {
public:
    using Question::Question;

private:
    // Number 2 gives ID_HOBBY followed by "2". The number is part of the id, so each hobby is an
    // expense of its own.
    static std::string idOf(int hobby) { return RecurringExpense::ID_HOBBY + std::to_string(hobby); }
    static int usualCost() { return RecurringExpense::getDefault(RecurringExpense::ID_HOBBY); }

    void prepare() override
    {
        const std::string id = RecurringExpense::ID_HOBBY;
        const RecurringExpense* hobby = life().lifestyle().getExpense(idOf(type()));
        // The title of a stored hobby wins over the noted name, which is meant for a new one.
        if (hobby)
            _hobby = hobby->title();
        else if (const auto* name = _notes->get<std::string>(HOBBY_NAME))
            _hobby = *name;
        _look.knob = Textures::SCRUBBER_CIRCLE_HOBBY;
        _hasBackButton = true;
        say();
        _text = replaceAll(_text, DialogText::HOBBY_TITLE, _hobby);
        // The same highest value fills all three upper places of the budget, so no bands lie
        // between the lowest and the highest sum.
        const int highest = RecurringExpense::getMax(id);
        setBudget({RecurringExpense::getMin(id), highest, highest, highest, RecurringExpense::getStep(id),
                      hobby ? hobby->amount() : usualCost()},
            HOBBY_COST);
    }

    void onOk() override
    {
        // A hobby that exists only gets a new amount. A new one, with a negative type, takes the
        // count as its number and brings its name along.
        if (type() >= 0) {
            life().lifestyle().setExpense(idOf(type()), chosen());
        } else {
            const int* before = _notes->get<int>(HOBBY_COUNT);
            const int count = before ? *before : 0;
            life().lifestyle().setExpense(idOf(count), chosen(), _hobby);
            _notes->set(HOBBY_COUNT, count + 1);
            // Cost and name go back to their starting values, or the next new hobby would begin
            // with those of this one.
            _notes->set(HOBBY_COST, usualCost());
            _notes->set(HOBBY_NAME, std::string{});
        }
        move(1);
    }

    std::string _hobby;
};

class FriendsWedding : public Question {
public:
    using Question::Question;

private:
    // A lucky number: it ends in 8.
    void prepare() override
    {
        // The whole-number division drops the last digit: 120 becomes 128, and 137 becomes 130 + 8
        // = 138.
        _cost = inflated(120) / 10 * 10 + 8;
        say();
    }

    void onOk() override
    {
        const Expense gift{today(), ExpenseTitle::getTitle(ExpenseTitle::FRIEND_MARRIAGE), cost()};
        payInCash(gift, [this] {
            // The social points belong to the step after the payment; turning the invitation down
            // brings none.
            life().attributes().addPoint(Attributes::SOCIAL, 2);
            move(1);
        });
    }
    void onBack() override { endEvent(); }
};

struct Activity {
    std::string name;
    int cost;
    int socialPoints;
};

std::vector<Activity> activities()
{
    std::vector<Activity> all;
    const auto cell = [&](const char* column) {
        // The size of the list so far is the id of the next row, so ids must run from 0 without a
        // gap: the first row without a name ends the list.
        return SystemData::getPropertyById(SystemData::ACTIVITIES, int(all.size()), column);
    };
    while (cell(SystemData::COL_NAME))
        all.push_back({cell(SystemData::COL_NAME).text(), cell(SystemData::COL_COST).integer(),
            cell(SystemData::COL_SOCIAL).integer()});
    return all;
}

// Offers two different activities and staying at home. Going out costs money and a turn and brings
// social points; staying at home does none of this.
class MeetFriends : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        _look.choiceSize = 15;
        std::vector<Activity> left = activities();
        for (int i = 0; i < 2; ++i) {
            // Needs at least two activities in the table. The one drawn is erased below, so it
            // can't be offered twice.
            const auto drawn = left.begin() + Utils::getRandomInt(0, int(left.size()) - 1);
            _offers.push_back({drawn->name, inflated(drawn->cost), drawn->socialPoints});
            _choices.push_back({drawn->name + " ($" + std::to_string(_offers.back().cost) + ")"});
            left.erase(drawn);
        }
        offer(MiscText::STAY_AT_HOME);
        say();
    }

    void onPicked(int choice) override
    {
        // Choices count from 1, so with two offers 3 is staying at home, which was added last.
        if (choice > int(_offers.size()))
            return move(1);
        // The step after the payment keeps this reference, so it must point into _offers, a
        // member, and not to a local copy.
        const Activity& activity = _offers[std::size_t(choice - 1)];
        pay({today(), activity.name, activity.cost}, [this, &activity] {
            life().attributes().addPoint(Attributes::SOCIAL, activity.socialPoints);
            life().thoughts().spendTurn();
            move(1);
        });
    }

    std::vector<Activity> _offers; // at today's prices
};

// The more friends, the better the party. Only here does the player grow older.
class Birthday : public Question {
public:
    using Question::Question;

private:
    void prepare() override
    {
        struct Party {
            int upToSocial, gift, words, wordsOfFriends;
        };
        constexpr Party PARTIES[] = {{20, 0, 0, 0}, {40, 0, 1, 1}, {50, 0, 2, 2}, {60, 50, 3, 8}, {70, 100, 4, 9},
            {80, 150, 5, 5}, {90, 200, 6, 6}, {100, 300, 7, 7}};
        const int social = life().attributes().getAttribute(Attributes::SOCIAL);
        // The rows must rise by upToSocial, as the first that fits is taken. Social 55 passes over
        // 20, 40 and 50 and lands on 60: a gift of 50 with text 3, or text 8 if the parents are
        // dead. The search stops short of the last row, which therefore takes everything above 90.
        const Party& party = *std::find_if(std::begin(PARTIES), std::end(PARTIES) - 1,
            [&](const Party& candidate) { return social <= candidate.upToSocial; });
        const int words = life().specialEvents().areParentsDead() ? party.wordsOfFriends : party.words;
        // The cost is a gift here: onOk() books it as income.
        _cost = inflated(party.gift);
        say(words);
        nameTheGivers(words);
        life().attributes().reference(Attributes::SOCIAL);
        _host.playSound(Sounds::SFX_PARTY);
    }

    void nameTheGivers(int words)
    {
        const bool isDadAlive = life().specialEvents().isDadAlive();
        const bool isMumAlive = life().specialEvents().isMumAlive();
        // Fits the wording to who is alive: with only the mother left, "parents" in texts 2 to 4
        // becomes "mum". Text 2 also serves when both are dead, hence "friends". The other texts
        // stay as they are.
        if (words == 6 || words == 7)
            _text = replaceAll(_text, "parents give", "family gives");
        else if (words >= 2 && words <= 4 && !(isDadAlive && isMumAlive))
            _text = replaceAll(_text, "parents", isDadAlive ? "dad" : isMumAlive ? "mum" : "friends");
    }

    void onOk() override
    {
        // The smaller parties bring no gift, so no income of 0 is booked.
        if (cost() > 0) {
            life().account().addIncome(
                {today(), IncomeTitle::getTitle(IncomeTitle::BIRTHDAY), cost(), Income::TYPE_BIRTHDAY});
        }
        life().player().onBirthday();
        move(1);
    }
};

}

QuestionMakers freeTimePages()
{
    return {
        {"BirthdayDialog", {Question::OK, makeQuestion<Birthday>}},
        {"FriendMarriedDialog", {Question::YES_NO, makeQuestion<FriendsWedding>}},
        {"ItemSpoilPersonalDialog", {Question::AMOUNT, makeQuestion<BrokenItem>}},
        {"MeetFriendsDialog", {Question::CHOICE, makeQuestion<MeetFriends>}},
        {"SetHobbiesAmountDialog", {Question::AMOUNT, makeQuestion<HobbyCost>}},
        {"SetHobbiesDialog", {Question::YES_NO, makeQuestion<FirstHobby>}},
        {"SetHobbiesInputDialog", {Question::WORD, makeQuestion<HobbyName>}},
    };
}
