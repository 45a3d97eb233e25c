#pragma once

#include <string>

namespace Engine {

// The telephone that the game runs on, as servers and paths know it.
class Device {
public:
    static Device& Get();
    virtual ~Device() = default;

    // The same at every start, and another one for every data folder.
    virtual std::string Id() = 0;
    virtual std::string Model() = 0;
    virtual std::string AdvertisingId() = 0;
    virtual std::string OS() = 0;
    virtual std::string OSVersion() = 0;
};

} // namespace Engine
