#pragma once

#include <string_view>

namespace Engine {

// Reports the installation to a service that finds out which advertisement has led to it.
class InstallAttribution {
public:
    static InstallAttribution& Get();
    virtual ~InstallAttribution() = default;

    virtual void Initialize(std::string_view developerKey) = 0;
    virtual void Start() = 0;
};

} // namespace Engine
