#pragma once

// Rules never include the engine. These names let a record declare what only the client does with it; the definitions
// stand in a source file that ends in Client.cpp.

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
