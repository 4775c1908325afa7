#include "wallet/WalletLifeStyle.h"

#include "base/Utils.h"
#include "events/pages/Blurb.h"
#include "life/GameManager.h"
#include "life/money/Account.h"
#include "life/money/Lifestyle.h"
#include "life/money/RecurringExpense.h"
#include "life/story/Textures.h"
#include "life/words/MiscText.h"
#include "stage/AssetManager.h"
#include "stage/TextField.h"
#include "velos/Parts.h"
#include "velos/RoundedQuad.h"
#include "velos/ScaledSprites.h"
#include "velos/ToggleButton.h"
#include "velos/VeloEvent.h"
#include "velos/WalletConstants.h"
#include "wallet/LifeStyleRow.h"
#include "wallet/StoryPages.h"
#include "wallet/Wallet.h"
#include "wallet/WalletMenu.h"

namespace {

constexpr double HEADER = 10, HEADER_HEIGHT = 38, FOOT = 50, GAP = 4;

}

WalletLifeStyle::WalletLifeStyle(Wallet& wallet)
    : WalletListComponent(HEADER + HEADER_HEIGHT + PADDING, FOOT)
    , _wallet(wallet)
    , _cashflow(addChild(std::make_shared<Container>()))
    , _note(std::make_shared<Blurb>())
{
    constexpr double MARGIN = 10, HEADER_SIZE = 18, NOTE_ALPHA = 0.95;
    const auto header = addChild(ScaledSprites::getSprite(ScaledSprites::HEADERBAR_LIFESTYLE));
    header->setPosition(Constants::WALLET_PADDING, HEADER);
    const auto title = addChild(makeLabel(MiscText::getText(MiscText::WALLET_LIFESTYLE_HEADER),
        header->width() - 2 * MARGIN, HEADER_SIZE, WalletConstants::HEADER_FONT_COLOR));
    title->setPosition(header->x() + MARGIN, HEADER + 8);

    AssetManager& assets = AssetManager::instance();
    _btnEdit = addChild(std::make_shared<ToggleButton>(
        assets.getTexture(Textures::BTN_LIFESTYLE_EDIT), assets.getTexture(Textures::BTN_LIFESTYLE_OK)));
    _btnEdit->setPosition(header->x() + header->width() - MARGIN - _btnEdit->width(), HEADER + 9);
    _btnEdit->addEventListener(VeloEvent::TOGGLE, this, [this] {
        for (int i = 0; i < _table->numChildren(); ++i)
            static_cast<LifeStyleRow&>(*_table->childAt(i)).edit(_btnEdit->isSelected());
    });

    _cashflow->setPosition(Constants::WALLET_PADDING, bottomOfWindow() + GAP);
    addChildAt(makePlate(Constants::WALLET_WIDTH, FOOT - GAP), 0)->setPosition(_cashflow->x(), _cashflow->y());
    _note->setAlpha(NOTE_ALPHA);
    addChild(_note);
}

void WalletLifeStyle::update()
{
    _btnEdit->select(false);
    _note->setText({});
    refresh();
}

void WalletLifeStyle::refresh()
{
    _table->removeChildren();
    const Texture plate = LifeStyleRow::paintPlate();
    for (const auto& expense : life().lifestyle().recurringExpenses())
        addRow(*expense, plate);
    initScrollHandler();
    writeCashflow();
}

void WalletLifeStyle::addRow(const RecurringExpense& expense, const Texture& plate)
{
    const std::string id = expense.id();
    const auto row
        = std::make_shared<LifeStyleRow>(expense, plate, makeExpenseEditor(id) != nullptr, _btnEdit->isSelected());
    row->setPosition(Constants::WALLET_PADDING, _table->numChildren() * LifeStyleRow::HEIGHT);
    row->editSignal.add(this, [this, id] { _wallet.open(makeExpenseEditor(id)); });
    row->paymentSignal.add(this, [this, id] { choosePayment(id); });
    row->noteSignal.add(this, [this, id](const DisplayObject& amount) {
        constexpr double SECONDS = 2.5;
        _note->explainBeside(amount, RecurringExpense::getBlurb(id), SECONDS);
    });
    _table->addChild(row);
}

void WalletLifeStyle::writeCashflow()
{
    constexpr double CAPTION_SIZE = 13, FIGURE_SIZE = 19;
    struct Column {
        const char* caption;
        int amount;
        uint32_t color;
        double end;
        const char* align;
    };
    const int cashflow = life().lifestyle().getCashflow();
    const uint32_t green = WalletConstants::GREEN_FONT_COLOR, red = WalletConstants::RED_FONT_COLOR;
    _cashflow->removeChildren();
    for (const Column& column : {
             Column{
                 MiscText::WALLET_INCOME_AFTER_CPF, life().account().getSalaryAfterCPF(), green, 140, TextField::LEFT},
             Column{MiscText::WALLET_EXPENSES, life().lifestyle().getAllExpenses(), red, 260, TextField::RIGHT},
             Column{MiscText::WALLET_CASHFLOW, cashflow, cashflow < 0 ? red : green, 415, TextField::RIGHT},
         }) {
        constexpr double WIDTH = 125;
        const auto write = [&](const std::string& text, double y, double size, uint32_t color) {
            const auto words = _cashflow->addChild(makeLabel(text, WIDTH, size, color));
            words->setHAlign(column.align);
            words->setPosition(column.end - WIDTH, y);
        };
        write(MiscText::getText(column.caption), 5, CAPTION_SIZE, WalletConstants::DEFAULT_FONT_COLOR);
        write(dollars(column.amount), 20, FIGURE_SIZE, column.color);
    }
}

void WalletLifeStyle::choosePayment(const std::string& expenseId)
{
    RecurringExpense* expense = life().lifestyle().getExpense(expenseId);
    const auto menu = std::make_shared<WalletMenu>();
    menu->setTitle(expense->title());
    for (const bool isByCard : {false, true}) {
        const char* words = isByCard ? MiscText::WALLET_PAY_BY_CREDIT : MiscText::WALLET_PAY_BY_CASH;
        menu->addChoice(MiscText::getText(words), [expense, isByCard, menu = menu.get()] {
            expense->setIsUsingCreditCard(isByCard);
            menu->hide();
        });
    }
    _wallet.open(*menu);
}
