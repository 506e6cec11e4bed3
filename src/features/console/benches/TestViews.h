// The screens and modals on which testers try lists, ladders, requests and sheets, and the way to all that no player
// is led to.
#pragma once

#include "Navigator.h"
#include "TSIngameDebugConsole.h"
#include "core/IIDCPlugin.h"

void RegisterTestViews(Scope& root);

class TestViewsPlugin : public IIDCPlugin {
public:
    static constexpr char key[] = "TestViewsPlugin";
    explicit TestViewsPlugin(Navigator& navigator) : navigator(navigator) {}
    void Register(TSIngameDebugConsole& console) override;

private:
    Navigator& navigator;
};
