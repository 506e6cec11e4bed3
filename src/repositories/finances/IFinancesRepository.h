// The club's balance sheets, and what each match brought in.
#pragma once

#include "task.h"

class IFinancesRepository {
public:
    virtual ~IFinancesRepository() = default;
    virtual Task<> GetFinances() = 0;
    virtual Task<> GetMatchFinances(int fixtureId) = 0;  // into the fixture; a failure is only logged
};
