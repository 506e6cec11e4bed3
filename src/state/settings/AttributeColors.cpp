/*
 * Maps a player's rating to a colour, and rating and card kind together to picture names. Colours
 * go through one split of the rating into four bands, card art through another split into metals.
 * The picture functions only add a prefix and a suffix to the metal's name.
 */
#include "settings/AttributeColors.h"

// Upper bounds are inclusive: 50 is band 0, 50.5 is band 1, 88 is band 2 and 88.5 is band 3. The
// result indexes the arrays of both functions below, so they need four entries in this same order.
static int Band(float rating) { return rating <= 50 ? 0 : rating <= 75 ? 1 : rating <= 88 ? 2 : 3; }

QColor AttributeColorsSO::GetColourForRating(float rating) const {
    const QColor colours[] = {red, orange, yellow, green};
    return colours[Band(rating)];
}

QString AttributeColorsSO::GetColouredHexFromRating(float rating) {
    static constexpr const char* names[] = {"UI_Hex_Red", "UI_Hex_Orange", "UI_Hex_Yellow", "UI_Hex_Green"};
    return names[Band(rating)];
}

// The metal of a card; null for an unknown kind.
static QString Metal(float rating, int inceptionType) {
    switch (inceptionType) {
        case 1:
        case 4:
            // Only kinds 1 and 4 depend on the rating: 69 is bronze, 69.5 already silver, and 90
            // special.
            return rating <= 69 ? "bronze" : rating <= 79 ? "silver" : rating <= 89 ? "gold" : "special";
        case 2:
        case 5:
            return "purple";
        case 3:
        case 6:
            return "special";
        default:
            return {};
    }
}
static QString Named(const char* before, const QString& metal, const char* after = "") {
    // Null is passed on as it is, so an unknown kind gives no name instead of half of one.
    return metal.isNull() ? metal : before + metal + after;
}
// The best cards have no stars of their own.
static QString StarsMetal(float rating, int inceptionType) {
    const QString metal = Metal(rating, inceptionType);
    return metal == "special" ? "gold" : metal;
}

QString AttributeColorsSO::GetPlayerCardBackingFromRating(float rating, int inceptionType) {
    return Named("playercard_", Metal(rating, inceptionType));
}
QString AttributeColorsSO::GetPlayerNamePlateFromRating(float rating, int inceptionType) {
    return Named("playercard_", Metal(rating, inceptionType), "-name-plate");
}
QString AttributeColorsSO::GetPlayerStarsBackingFromRating(float rating, int inceptionType) {
    return Named("unfilled-stars-", StarsMetal(rating, inceptionType));
}
QString AttributeColorsSO::GetPlayerStarsForegroundFromRating(float rating, int inceptionType) {
    return Named("filled-stars-", StarsMetal(rating, inceptionType));
}
