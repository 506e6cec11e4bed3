// How the quality of a player looks: the colour of a rating and the art of his card.
#pragma once

#include <QColor>

struct AttributeColorsSO {
    // From poor to excellent. More ink means more quality; a page may set its own club's inks.
    QColor red = 0xffffff, orange = 0xd8ece5, yellow = 0x6aa390, green = 0x0f5843, teal = 0x0c0f0e;

    // Ratings go from 0 to 100.
    QColor GetColourForRating(float rating) const;
    // Names of pictures. The inception type, from 1 to 6, is the kind of his card; any other has no picture.
    static QString GetColouredHexFromRating(float rating);
    static QString GetPlayerCardBackingFromRating(float rating, int inceptionType);
    static QString GetPlayerNamePlateFromRating(float rating, int inceptionType);
    static QString GetPlayerStarsBackingFromRating(float rating, int inceptionType);
    static QString GetPlayerStarsForegroundFromRating(float rating, int inceptionType);
};
