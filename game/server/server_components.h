#pragma once

namespace voyage {

class ComponentTypes;

/// What talks to the game server, and the login.
void RegisterServerComponents(ComponentTypes& types);

}  // namespace voyage
