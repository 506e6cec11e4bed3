/*
 * Checks how amounts of money are written, stepped, rounded, bound to texts and spent.
 * MonetaryFormatter turns a number into a short text with a sprite for the currency, and
 * TextBindingExtensions keeps such a text in step with a Reactive. CurrencyManager holds balances
 * and reports changes through two callbacks. The separators come from the default QLocale, which
 * is global, so a test that changes it has to set it back for those that follow.
 */
#include "TextTable.h"
#include "helpers/CurrencyManager.h"
#include "helpers/TextBindingExtensions.h"
#include "testing.h"

using GWDConstants::CurrencyType;

class MoneyTest : public QObject {
    Q_OBJECT
    TextTable texts;
    const MonetaryFormatter money{texts};

private slots:
    // Qt Test runs this slot once before the others. Without it the expected points and commas
    // would depend on the machine.
    void initTestCase() { QLocale::setDefault(QLocale(QLocale::English, QLocale::UnitedKingdom)); }

    void amountsAreShortened() {
        // At most two decimals are kept, so 1125 becomes 1.13K. The unit is chosen before
        // rounding: 999999 is 999.999 thousand and shows as 1000K, not 1M. Negative zero has no
        // minus sign.
        const std::pair<double, const char*> cases[] = {
            {0, "0"},          {0.5, "0.5"},    {999, "999"},      {1000, "1K"}, {1500, "1.5K"},
            {12340, "12.34K"}, {1125, "1.13K"}, {999999, "1000K"}, {1e6, "1M"},  {2.5e9, "2.5B"},
            {-2500, "- 2.5K"}, {-0.0, "0"},     {100, "100"},
        };
        for (const auto& [value, text] : cases)
            QCOMPARE(money.GetValueText(value, {.showCurrencySymbol = false}), text);
        QCOMPARE(money.GetValueText(-2500), "<sprite=5>- 2.5K");
        QCOMPARE(money.GetValueText(1234567.8, {.currencyType = CurrencyType::credits, .useCommaNotation = true}),
                 "<sprite=6>1,234,568");
        // money was built under the English locale, so the comma shows that the locale is looked
        // up at each call.
        QLocale::setDefault(QLocale::German);
        QCOMPARE(money.GetValueText(1500, {.showCurrencySymbol = false}), "1,5K");
        initTestCase();
    }
    void currenciesHaveNames() {
        QCOMPARE(MonetaryFormatter::GetCurrencyType("boost_minor"), CurrencyType::boost_minor);
        // The name "gold" leads to credits, which are shown as "Gold", even though CurrencyType
        // has a gold of its own.
        QCOMPARE(MonetaryFormatter::GetCurrencyType("gold"), CurrencyType::credits);
        QCOMPARE(MonetaryFormatter::GetCurrencyText(CurrencyType::credits), "Gold");
        QCOMPARE(MonetaryFormatter::GetInlineSprite("cash"), "<sprite name=cash>");
        // Sprite names are matched with their case; an unknown one gives an empty text.
        QCOMPARE(MonetaryFormatter::GetInlineSprite("Cash"), "");
    }
    void stepsAreSensible() {
        using M = MonetaryFormatter;
        // The step depends on the amount and on the direction. From 1000 it is 250 upwards but
        // only 50 downwards, where the smaller range begins.
        QCOMPARE(M::IncrementMonetaryValue(1000, false), 1250.);
        QCOMPARE(M::IncrementMonetaryValue(990, true), 1050.);
        QCOMPARE(M::DecrementMonetaryValue(1000, false), 950.);
        QCOMPARE(M::DecrementMonetaryValue(3e7, true), 2.9e7);
        // Two leading digits are kept and a tie goes to the even one: 125 is 12.5 tens and gives
        // 120, while 7654321 gives 7700000.
        const std::pair<double, int> rounded[] = {
            {249, 250}, {125, 120}, {1234567, 1200000}, {754321, 750000}, {7654321, 7700000}};
        for (const auto& [value, round] : rounded) QCOMPARE(M::RoundMonetaryValue(value), round);
        QCOMPARE(M::toNearestUp(101, 50), 150);
    }
    void textsFollowTheirValues() {
        Reactive<QString> text;
        QStringList written;
        const auto reading = text.Subscribe([&](const QString& now) { written << now; });
        Reactive<qint64> cash = 1500;
        Reactive<QString> name;
        Reactive<float> rating = 79.4f;
        auto binding = TextBindingExtensions::BindTextMonetary(text, cash, money, {}, "Fee: ");
        QCOMPARE(text.value(), "Fee: <sprite=5>1.5K");
        // Setting the same amount again writes nothing, so the list below has one entry for each
        // real change, after the empty text heard on subscribing.
        cash = 1500;
        cash = 2000;
        QCOMPARE(written, (QStringList{"", "Fee: <sprite=5>1.5K", "Fee: <sprite=5>2K"}));
        // Dropping the binding stops the updates but leaves the last text in place.
        binding.reset();
        cash = 1;
        QCOMPARE(text.value(), "Fee: <sprite=5>2K");
        binding = TextBindingExtensions::BindTextAppend(text, name, " FC", "no club");
        // While the name is empty the fallback stands alone, without the " FC" that follows a real
        // name.
        QCOMPARE(text.value(), "no club");
        name = QString("Tarnmoor");
        QCOMPARE(text.value(), "Tarnmoor FC");
        binding = TextBindingExtensions::BindTextTo(text, rating);
        QCOMPARE(text.value(), "79.4");
        binding = TextBindingExtensions::BindToRoundedFloat(text, rating);
        rating = 2.5f;
        QCOMPARE(text.value(), "2");
    }
    void nothingIsSpentThatIsNotThere() {
        CurrencyManager wallet;
        std::vector<float> told;
        // One recorder serves both callbacks and keeps the balance after each change.
        wallet.OnSpendDel = wallet.OnAddDel = [&](int, float balance) { told.push_back(balance); };
        wallet.RegisterCurrency({.type = 1, .balance = 10});
        // A type can be registered only once, and using an unregistered type throws.
        QVERIFY_THROWS_EXCEPTION(std::invalid_argument, wallet.RegisterCurrency({.type = 1}));
        QVERIFY_THROWS_EXCEPTION(std::out_of_range, wallet.DebitCurrency(2, 1));
        // Spending 11 of 10 is refused without an exception or a callback. Then 10 - 10 = 0 and 0
        // + 5 = 5 are told, and the last debit is stopped by the validator although 5 would cover
        // it.
        wallet.DebitCurrency(1, 11);
        wallet.DebitCurrency(1, 10);
        wallet.CreditCurrency(1, 5);
        wallet.GetCurrency(1).validatorHandler = [] { return false; };
        wallet.DebitCurrency(1, 1);
        QCOMPARE(told, (std::vector{0.f, 5.f}));
    }
};
TEST_CLASS(MoneyTest);
#include "MoneyTest.moc"
