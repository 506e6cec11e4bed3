// The small selectors of the editor's panel: who has a role, and what the team is told to do.
#pragma once

#include "TacticsPlayer.h"

#include <QVariantList>

// One of the starting eleven for a role, ranked by what matters for it.
class RoleBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the tactics editor")
    Q_PROPERTY(QString name MEMBER nameKey CONSTANT)  // a key, as are those of the attributes
    SHOWN(TacticsPlayer*, holder)
    SHOWN(QVariantList, attributes)  // { key, value }

public:
    using OnSelectCallback = std::function<void(TacticsInstructionRole role, int playerId)>;

    RoleBox(TacticsInstructionRole role, OnSelectCallback onSelect);

    // False when the holder isn't among them. The best one is shown then.
    bool Setup(std::vector<TacticsPlayer*> options, int holderId);
    Q_INVOKABLE void OnLeftArrow() { Step(-1); }
    Q_INVOKABLE void OnRightArrow() { Step(1); }

    const TacticsInstructionRole role;
    const QString nameKey;

private:
    void Step(int direction);
    void ShowOption(TacticsPlayer* option);

    const OnSelectCallback onSelect;
    std::vector<TacticsPlayer*> playerOptions;
};

// One instruction to the team. Its values stand in a fixed order.
class InstructionsBox : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to the tactics editor")
    Q_PROPERTY(QString name MEMBER nameKey CONSTANT)
    Q_PROPERTY(int count READ Count CONSTANT)
    SHOWN(int, selected)     // -1 for a value that is not among them
    SHOWN(QString, current)  // the key of the value shown last

public:
    using OnSelectCallback = std::function<void(TacticsInstructionType type, const QString& value)>;

    InstructionsBox(TacticsInstructionType type, OnSelectCallback onSelect);

    void RefreshInstruction(const QString& value);
    Q_INVOKABLE void OnLeftArrow() { Step(-1); }
    Q_INVOKABLE void OnRightArrow() { Step(1); }
    int Count() const;

    const TacticsInstructionType type;
    const QString nameKey;

private:
    void Step(int direction);

    const OnSelectCallback onSelect;
    int currentIndex = 0;
};
