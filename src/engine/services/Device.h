#pragma once

#include <string>

namespace Engine {

// Describes the phone on which the game runs. These values are sent to servers.
class Device {
public:
    static Device& Get();
    virtual ~Device() = default;

    // An id that is the same at every start of the game. On a computer, the game makes this id up, and stores it in its
    // data folder. So the game has another id when it uses another data folder.
    virtual std::string Id() = 0;
    virtual std::string Model() = 0;
    virtual std::string AdvertisingId() = 0;
    virtual std::string OS() = 0;
    virtual std::string OSVersion() = 0;
};

} // namespace Engine
