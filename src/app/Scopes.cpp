#include "Scopes.h"

#include "AdvertsFeature.h"
#include "CommonFeature.h"
#include "Connection.h"
#include "FacilitiesFeature.h"
#include "RPCService.h"
#include "Repositories.h"
#include "Services.h"
#include "StartUp.h"
#include "States.h"
#include "TacticsFeature.h"
#include "device/DeviceData.h"
#include "localizer.h"
#include "parameters/ModalParams.h"
#include "phone.h"
#include "registration.h"

namespace {

// Says what went wrong in the error modal.
class ErrorNotice : public IErrorNotice {
public:
    explicit ErrorNotice(Navigator& navigator) : navigator(navigator) {}
    void Show(const QString& text) override {
        ErrorModalParam error;
        error.message = text;
        navigator.ShowModal(UIConstants::ModalViewID::ErrorModal, error).Detach();
    }

private:
    Navigator& navigator;
};

}  // namespace

void RegisterGame(Scope& root) {
    root.Single<Clock>();
    root.Single<Preferences>();
    root.Single<Localizer, ILocalizer>();
    RegisterState(root);
    RegisterScreens(root);
    RegisterConnection(root);
    RegisterPhone(root);
    root.EntryPoint<DeviceDataManager>();
    root.Single<ErrorNotice, IErrorNotice>();
    RegisterServices(root);
    RegisterRepositories(root);
    root.Single<PhoneServices>();
    root.Single<StartUp>();
    RegisterCommonModals(root);
    RegisterAdverts(root);
    RegisterFacilities(root.Get<UIRegistry>());
    RegisterTactics(root);
}
