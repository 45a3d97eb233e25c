#pragma once

namespace Engine {

class Vibration {
public:
    static Vibration& Get();
    virtual ~Vibration() = default;

    virtual void Vibrate() = 0;
};

} // namespace Engine
