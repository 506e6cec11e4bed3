#include "HouseAdverts.h"

#include "log.h"

Task<> HouseAdverts::Show(QString placement) {
    try {
        Opened.Raise(info);
        co_await navigator.ShowModal(UIConstants::ModalViewID::AdvertModal, placement);
    } catch (...) {  // also when the scene changes before it is there
        ShowFailed.Raise({-1, Describe(std::current_exception())}, info);
    }
}
