/*
 * Turns the name of the system locale, such as de_DE, into a three-letter country code, here DEU.
 */
#include "Region.h"

#include <unicode/uloc.h>
#include <QLocale>

QString RegionOfDevice() { return uloc_getISO3Country(QLocale::system().name().toLatin1().constData()); }
