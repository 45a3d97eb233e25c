#pragma once

#include "engine/tasks/Task.h"

namespace Engine {

// Reports to a social network that the game is being played, so that the network can tell how well its advertisements
// work.
class SocialNetwork {
public:
    static SocialNetwork& Get();
    virtual ~SocialNetwork() = default;

    // The task ends some frames later, when the service can be used.
    virtual Task<> InitializeAsync() = 0;
    virtual bool IsInitialized() = 0;
    virtual void ReportActivation() = 0;
    virtual void SetAdvertiserIdCollection(bool isEnabled) = 0;
};

} // namespace Engine
