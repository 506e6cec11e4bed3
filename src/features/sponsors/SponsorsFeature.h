// The club's sponsors: who pays for which space in its programme.
#pragma once

class UIRegistry;

void RegisterSponsors(UIRegistry& registry);
