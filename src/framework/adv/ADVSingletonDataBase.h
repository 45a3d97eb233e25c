#pragma once

#include "framework/adv/ADVDebugLog.h"

#include <memory>

namespace Orvel::ADV {

// Settings of which there is one lasting record, and during a play a copy that stands in for it.
template <class T> class ADVSingletonDataBase {
public:
    // Do not keep it over a wait: the copy goes with its play.
    static T& Instance() { return _temp ? *_temp : Lasting(); }

    static std::shared_ptr<T> CreateTemp()
    {
        if (_temp) {
            ADVDebugLog::LogError("Tempデータが既に存在します。");
        } else {
            _temp = std::make_shared<T>();
            _temp->CopyFrom(Lasting());
        }
        return _temp;
    }

    // Drops the copy.
    static void Dispose() { _temp = nullptr; }

private:
    static T& Lasting()
    {
        static T instance;
        return instance;
    }

    static inline std::shared_ptr<T> _temp;
};

} // namespace Orvel::ADV
