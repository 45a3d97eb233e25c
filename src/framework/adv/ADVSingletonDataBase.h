#pragma once

#include "framework/adv/ADVDebugLog.h"

#include <memory>

namespace Orvel::ADV {

// Base of settings that exist once in the program. CreateTemp() puts a temporary copy in their place, so that the
// changes made by a play are lost when it ends.
template <class T> class ADVSingletonDataBase {
public:
    // Do not keep this reference over a `co_await`, because the temporary copy is deleted when its play ends.
    static T& Instance() { return _temp ? *_temp : Permanent(); }

    static std::shared_ptr<T> CreateTemp()
    {
        if (_temp) {
            ADVDebugLog::LogError("Tempデータが既に存在します。");
        } else {
            _temp = std::make_shared<T>();
            _temp->CopyFrom(Permanent());
        }
        return _temp;
    }

    // Deletes the temporary copy, so that Instance() returns the permanent settings again.
    static void Dispose() { _temp = nullptr; }

private:
    static T& Permanent()
    {
        static T instance;
        return instance;
    }

    static inline std::shared_ptr<T> _temp;
};

} // namespace Orvel::ADV
