#pragma once

namespace Engine {
class Component;
}

// For a screen that shows what the game's day brings: opens it anew once the next day has begun and nothing lies over
// it. Call it when the screen has asked the server for its state.
void ReopenOnNewDay(Component* screen);
