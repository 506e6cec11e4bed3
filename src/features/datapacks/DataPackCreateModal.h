// A player offers a data pack of his own to everybody.
#pragma once

#include "DataPackChoice.h"
#include "ViewModels.h"

// The form for offering a pack. It keeps references to its services and owns none of them, so they
// must outlive it. busy turns a second submission away while one is under way.
class DataPackCreateModal : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    SHOWN(bool, busy)
    SHOWN(QString, nameError)
    SHOWN(QString, addressError)

public:
    DataPackCreateModal(BaseModalView& view, Navigator& navigator, IDataPackRepository& repository,
                        DataPackChoice& choice, ILocalizer& texts)
        : BaseModalViewModel(view), navigator(navigator), repository(repository), choice(choice), texts(texts) {}

    // Returns at once: what comes of it is seen in the two errors, in a toast, or in the modal
    // closing.
    Q_INVOKABLE void submit(const QString& name, const QString& address);
    Q_INVOKABLE void showGuide() { navigator.ShowModal(UIConstants::ModalViewID::DataPackInfoModal).Detach(); }
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    bool ValidateDataPackName(const QString& name);
    bool ValidateURL(const QString& address);
    // error is the field that the text belongs to; the same text goes to the toast.
    bool Refuse(Reactive<QString>& error, const char* key, const TextArguments& arguments = {});
    // Takes copies, since it runs on after submit has returned and the references given there may
    // have ended.
    Task<> SubmitNewDataPack(QString name, QString address);

    Navigator& navigator;
    IDataPackRepository& repository;
    DataPackChoice& choice;
    ILocalizer& texts;
};

// How a pack is written, with an example to start from.
class DataPackInfoModal : public BaseModalViewModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by its scope")
    Q_PROPERTY(QString example READ ExampleJson CONSTANT)
    SHOWN(bool, copied)

public:
    DataPackInfoModal(BaseModalView& view, Navigator& navigator) : BaseModalViewModel(view), navigator(navigator) {}

    // Static, as it needs nothing from the modal; it serves both the property and copyToClipboard.
    static QString ExampleJson();
    Q_INVOKABLE void copyToClipboard();
    Q_INVOKABLE void close() { navigator.CloseModal(view); }

private:
    Navigator& navigator;
};
