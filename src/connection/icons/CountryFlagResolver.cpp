/*
 * Reads the whole flag table once at construction and answers lookups from memory, under
 * upper-cased codes, so "gbr" is looked up as "GBR".
 */
#include "CountryFlagResolver.h"

#include "files.h"
#include "json.h"
#include "log.h"

CountryFlagResolver::CountryFlagResolver() {
    for (const auto& [code, flag] : FromJsonText<OrderedMap<QString, std::vector<QString>>>(ReadFile(":/flags.json")))
        flags.Set(code, QVariantList(flag.begin(), flag.end()));
}

QVariantList CountryFlagResolver::Get(const QString& countryId) const {
    const QString code = countryId.toUpper();
    if (const auto* flag = flags.Find(code)) return *flag;
    // GBR takes the same fallback but is expected to, so it leaves no warning.
    if (code != "GBR") Log.Warn("There is no flag for " + code + ": flagENG is shown");
    return flags.at("ENG");
}
