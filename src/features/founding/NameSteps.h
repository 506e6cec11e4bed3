// The two questions for a name. Its rules are checked with each letter; the server is asked when it has been written.
#pragma once

#include "FoundingStep.h"
#include "ILiveOpsClient.h"
#include "clubs/IClubRepository.h"
#include "user/IUserRepository.h"

// Why the manager doesn't get his name, for the player to read; nothing when he does.
QString WhyNameIsRefused(const std::optional<QString>& reply, ILocalizer& texts);

class NameStep : public FoundingStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(QString, name)
    SHOWN(QVariantList, rules)  // as NameEntry shows them
    SHOWN(bool, ready)

public:
    Q_INVOKABLE void edit(const QString& text);
    Q_INVOKABLE void finish() { Check(name).Detach(); }

protected:
    NameStep(BaseScreenView& view, Navigator& navigator, Founding& founding, ILocalizer& texts, const QString& code,
             const char* lastRule, Reactive<QString>& answer);

    // Why the name isn't saved, for the player to read; nothing when it is.
    virtual Task<QString> Save(QString name) = 0;
    Task<> Next() override;

    ILocalizer& texts;

private:
    Task<bool> Check(QString text);
    QVariantList Rules(const char* lastRule) const;

    const QString code;
    Reactive<QString>& answer;
    Reactive<bool> written, saved;
    Reactive<QString> refusal;
    QString sentName;
    std::optional<Task<QString>> sent;
};

class ClubCreationManagerNameScreenViewModel : public NameStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    ClubCreationManagerNameScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding,
                                           ILocalizer& texts, const UserState& user, IUserRepository& users)
        : NameStep(view, navigator, founding, texts, "ManagerName", "founding-rule-alone",
                   founding.answers.managerName),
          user(user),
          users(users) {}

    void back() override {}  // there is nothing before it

private:
    Task<QString> Save(QString name) override;

    const UserState& user;
    IUserRepository& users;
};

class ClubCreationClubNameScreenViewModel : public NameStep {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")

public:
    ClubCreationClubNameScreenViewModel(BaseScreenView& view, Navigator& navigator, Founding& founding,
                                        ILocalizer& texts, const UserState& user, IClubRepository& clubs,
                                        ILiveOpsClient& liveOps)
        : NameStep(view, navigator, founding, texts, "ClubName", "founding-rule-sung", founding.answers.clubName),
          user(user),
          clubs(clubs),
          liveOps(liveOps) {}

private:
    Task<QString> Save(QString name) override;

    const UserState& user;
    IClubRepository& clubs;
    ILiveOpsClient& liveOps;
};
