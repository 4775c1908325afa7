#include "life/money/cards/CreditCards.h"

#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Expense.h"
#include "life/save/Variables.h"
#include "life/words/Warnings.h"

CreditCard* CreditCards::getCreditCard(int id)
{
    return 0 <= id && id < int(_cards.size()) ? &_cards[id] : nullptr;
}

bool CreditCards::hasCreditCard() const
{
    return std::any_of(_cards.begin(), _cards.end(), [](const CreditCard& card) { return card.isActive(); });
}

std::string CreditCards::apply(int id)
{
    CreditCard* card = getCreditCard(id);
    return card ? card->apply() : "";
}

std::string CreditCards::cancel(int id)
{
    CreditCard* card = getCreditCard(id);
    const int money = life().account().cashSavings();
    if (card && card->outstanding() > std::max(0, money))
        return Warnings::getWarningMessage(Warnings::ID_NOT_ENOUGH_MONEY_2, money);
    if (card)
        card->cancel();
    return {};
}

int CreditCards::getTotalOutstanding() const
{
    int total = 0;
    for (const CreditCard& card : _cards)
        total += card.outstanding();
    return total;
}

bool CreditCards::useCreditCard(const Expense& expense)
{
    CreditCard* card = getCardWithBestDiscount(expense.category());
    return card && card->useCard(expense);
}

CreditCard* CreditCards::getCardWithBestDiscount(const std::string& category)
{
    CreditCard* best = nullptr;
    int bestDiscount = 0;
    for (CreditCard& card : _cards) {
        const int discount = CreditCard::getDiscount(card.id(), category);
        // Of equals the later card: the better one.
        if (card.isActive() && discount >= bestDiscount) {
            best = &card;
            bestDiscount = discount;
        }
    }
    return best;
}

int CreditCards::getBestDiscount(const std::string& category)
{
    const CreditCard* card = getCardWithBestDiscount(category);
    return card ? CreditCard::getDiscount(card->id(), category) : 0;
}

void CreditCards::endOfMonth(bool skip)
{
    bool hasBill = false;
    for (CreditCard& card : _cards)
        hasBill |= card.endMonth(skip);
    if (hasBill)
        ++_manualPayOffCount;
}

void CreditCards::afterPayment(int id)
{
    if (CreditCard* card = getCreditCard(id))
        card->afterPayment();
}

void CreditCards::reset()
{
    for (CreditCard& card : _cards)
        card.reset();
    _manualPayOffCount = 0;
    _isCardPaymentFinLitShown = false;
    _isCreditCardTutorialShown = false;
}

Tree CreditCards::save() const
{
    Tree tree = Tree::object();
    for (const CreditCard& card : _cards)
        tree["creditCards" + std::to_string(card.id())] = card.save();
    saveVariable(tree, "manualPayOffCount", _manualPayOffCount);
    saveVariable(tree, "isCardPaymentFinLitShown", _isCardPaymentFinLitShown);
    saveVariable(tree, "isCreditCardTutorialShown", _isCreditCardTutorialShown);
    return tree;
}

void CreditCards::load(const Tree& tree)
{
    reset();
    for (CreditCard& card : _cards)
        card.load(branch(tree, "creditCards" + std::to_string(card.id())));
    _manualPayOffCount = loadVariable(tree, "manualPayOffCount", _manualPayOffCount);
    _isCardPaymentFinLitShown = loadVariable(tree, "isCardPaymentFinLitShown", _isCardPaymentFinLitShown);
    _isCreditCardTutorialShown = loadVariable(tree, "isCreditCardTutorialShown", _isCreditCardTutorialShown);
}
