#pragma once

// Declares some of the engine's types for records that the server uses too, because these must not include the engine's
// headers. So a record can declare functions that only the client needs. They are defined in a source file whose name
// ends in Client.cpp.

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
