// Runs one class of tests, or all: state_tests [Class [arguments of Qt Test]]
#include "testing.h"

#include <QGuiApplication>

int main(int argc, char** argv) {
    qputenv("LC_ALL", "C.UTF-8");  // the game begins in the language of the device
    QGuiApplication app(argc, argv);
    QLocale::setDefault(QLocale(QLocale::English, QLocale::UnitedKingdom));
    const QString wanted = argc > 1 ? argv[1] : "";
    QStringList arguments = app.arguments();
    if (arguments.size() > 1) arguments.removeAt(1);
    // From ./test, whose ctest hands on no arguments.
    if (const auto one = qEnvironmentVariable("TEST_FUNCTION"); !one.isEmpty()) arguments << one;
    int failures = 0, ran = 0;
    for (const auto& test : TestClasses()) {
        if (!wanted.isEmpty() && wanted != test.name) continue;
        failures += QTest::qExec(test.make().get(), arguments);
        ++ran;
    }
    if (ran == 0) std::fprintf(stderr, "there is no test class %s here\n", qPrintable(wanted));
    return ran == 0 || failures ? 1 : 0;
}
