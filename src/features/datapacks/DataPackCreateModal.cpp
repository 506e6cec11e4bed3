/*
 * Checks and uploads a pack that a player offers, and supplies the example of how one is written.
 * submit runs the checks for name and address in turn; a refusal goes through Refuse, which sets
 * the error of the field and shows a toast. When both pass, the upload starts. Success raises
 * Offered, which makes an open list fetch again, and closes the modal; an exception leaves it open
 * for another try.
 */
#include "DataPackCreateModal.h"

#include "one_at_a_time.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QUrl>

using GWDConstants::DataPackNameSearchMinLength;

// Old errors go first, even while an upload is running. The && stops at the first failure, so a
// name that is too short is reported before the address is looked at.
void DataPackCreateModal::submit(const QString& name, const QString& address) {
    nameError = QString();
    addressError = QString();
    if (!busy && ValidateDataPackName(name) && ValidateURL(address)) SubmitNewDataPack(name, address).Detach();
}

bool DataPackCreateModal::ValidateDataPackName(const QString& name) {
    return name.size() >= DataPackNameSearchMinLength ||
           Refuse(nameError, "club-creation-please-enter-a-valid-name-more-characters.",
                  {{"MinCharacters", DataPackNameSearchMinLength}});
}

bool DataPackCreateModal::ValidateURL(const QString& address) {
    // StrictMode takes a malformed address as invalid instead of repairing it. Text such as
    // "pack.json" still parses, as a relative path, and is refused for having no host.
    const QUrl url(address, QUrl::StrictMode);
    if (!url.isValid() || url.host().isEmpty()) return Refuse(addressError, "data-pack-creation-invalid-url");
    if (url.scheme() == "http") return Refuse(addressError, "data-pack-creation-invalid-url-https");
    return url.scheme() == "https" || Refuse(addressError, "data-pack-creation-invalid-url");
}

// The result is false in every case, so that a check can end in "condition || Refuse(...)" and
// give the right answer both ways.
bool DataPackCreateModal::Refuse(Reactive<QString>& error, const char* key, const TextArguments& arguments) {
    error = texts.LocalizeAsync(key, arguments);
    choice.Toast(key, arguments).Detach();
    return false;
}

Task<> DataPackCreateModal::SubmitNewDataPack(QString name, QString address) {
    const Raised flag(busy);
    try {
        co_await repository.UploadDataPack(address, name);
        choice.Offered.Raise();
        close();
    } catch (const std::exception&) {
        choice.Toast("data-packs-upload-failed").Detach();  // the repository has logged why
    }
}

void DataPackInfoModal::copyToClipboard() {
    QGuiApplication::clipboard()->setText(ExampleJson());
    copied = true;
}

QString DataPackInfoModal::ExampleJson() {
    QString text = R"({
	"PlayerData": [
		{
			"ID": 1,
			"Forename": "Player Forename",
			"Surname": "Player Surname",
			"ImageURL": "<insert imageurl>"
		},
		{
			"ID": 2,
			"Forename": "Player Forename",
			"Surname": "Player Surname",
			"ImageURL": "<insert imageurl>"
		}
	],
	"ClubData": [
		{
			"ID": 1,
			"Name": "Club Name",
			"ShortName": "CLB",
			"ImageURL": "<insert imageurl>"
		}
	],
	"LeagueData": [
		{
			"ID": 28,
			"Name": "League Name",
			"ImageURL": "<insert imageurl>"
		}
	],
	"CupData": [
		{
			"ID": 2,
			"Name": "Cup Name",
			"ImageURL": "<insert imageurl>"
		}
	],
	"StadiumData": [
		{
			"ID": 1,
			"Name": "Stadium Name"
		}
	]
})";
    // Each line feed becomes a carriage return with a line feed, for the example on show and for
    // the clipboard alike, since both come from here.
    return text.replace('\n', "\r\n");
}
