#pragma once

// The player asks the bank for one of its credit cards. To say no is to cancel
// the card (CreditCards::cancel), whether it is held or not.
class CardApplication {
public:
    explicit CardApplication(int cardId)
        : _cardId(cardId)
    {
    }

    bool apply() const; // when the bank says no, the player is told why
    void finish() const; // the first card of a life comes with a lesson

private:
    int _cardId;
};
