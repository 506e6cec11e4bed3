#include "user/UserRepository.h"

UserRepository::UserRepository(IEconomySystem& economy, UserState& state)
    : wallet(economy.Changed.Subscribe([&economy, &state] {
          for (const auto& [currency, amount] : economy.GetWallet())
              state.GetCurrentUser()->AddCurrency(currency, amount);
      })) {}
