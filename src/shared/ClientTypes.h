#pragma once

// Forward declarations of engine types. Records that the server also uses must not include the engine's headers. With
// these declarations, a record can still declare functions for the client. Such functions are defined in source files
// whose names end in Client.cpp.

#include <memory>

namespace Engine {

class CancelToken;
class CueSheet;
class Picture;
class Rect;
class Texture;
struct Color;
struct Vector2;
struct Vector3;

template <class T> class Task;

} // namespace Engine

using TextureTask = Engine::Task<std::shared_ptr<Engine::Texture>>;
