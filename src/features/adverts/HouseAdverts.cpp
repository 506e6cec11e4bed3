#include "HouseAdverts.h"

Task<> HouseAdverts::Show(QString placement) {
    try {
        Opened.Raise(info);
        co_await navigator.ShowModal(UIConstants::ModalViewID::AdvertModal, placement);
    } catch (const std::exception& error) {
        ShowFailed.Raise({-1, error.what()}, info);
    }
}
