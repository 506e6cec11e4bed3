// A group of a player's attributes: its rating, and each attribute as a bar.
#pragma once

#include "Rows.h"
#include "localizer.h"
#include "players/Player.h"

#include <QQmlEngine>

class AttributeProgressBarComponent : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a group")
    Q_PROPERTY(QString key MEMBER key CONSTANT)
    SHOWN(QString, name)
    SHOWN(double, value)

public:
    explicit AttributeProgressBarComponent(QString key) : key(std::move(key)) {}
    const QString key;  // of its name
};

class AttributeGroupViewModel : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the attributes tab")
    SHOWN(QString, title)
    SHOWN(double, rating)
    SHOWN_ROWS(AttributeProgressBarComponent, attributes)

public:
    using Type = GWDConstants::AttributeGroupType;

    // Fails for a type that doesn't exist.
    AttributeGroupViewModel(ILocalizer& texts, Type type, std::shared_ptr<Player> player);

    // Those of a player, in the order in which they are shown. A keeper has groups of his own.
    static std::vector<Type> GroupsOf(const Player& player);
};
