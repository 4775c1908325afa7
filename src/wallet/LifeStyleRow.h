#pragma once
#include "stage/Container.h"
#include "stage/Texture.h"

class RecurringExpense;
class TextField;
class TouchEvent;
class Tween;

// A monthly expense: what it is, what it costs, and how it is paid. While the
// player edits, a pencil stands on what can be changed.
class LifeStyleRow : public Container {
public:
    static constexpr double HEIGHT = 30;

    static Texture paintPlate(); // once for all rows
    LifeStyleRow(const RecurringExpense& expense, const Texture& plate, bool canEdit, bool isEditing);

    void edit(bool isEditing);

    Signal<> editSignal, paymentSignal; // that part of it was tapped
    Signal<const DisplayObject& /*amount*/> noteSignal;

private:
    void addPayment(bool isByCard, int discount);
    void onTouch(TouchEvent& event);

    std::shared_ptr<TextField> _title, _amount;
    std::shared_ptr<DisplayObject> _note, _pencil, _payment; // none where there is nothing to say or to choose
    std::shared_ptr<Tween> _sliding, _fading;
};
