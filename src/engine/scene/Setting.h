#pragma once

#include "engine/scene/Field.h"
#include "engine/scene/SettingText.h"

#include <utility>

namespace Engine {

// A value that a layout may set. It can be used like the value itself. Where the compiler does not convert it, write
// `*` or `->`.
template <class T> class Setting final : public Field {
public:
    Setting(FieldHolder* holder, const char* name, T value = T()) : Field(holder, name), _value(std::move(value)) {}

    Setting& operator=(T value)
    {
        _value = std::move(value);
        return *this;
    }
    Setting& operator=(const Setting& other) { return *this = other._value; }

    operator const T&() const { return _value; }
    const T& Get() const { return _value; }
    const T& operator*() const { return _value; }
    T& operator*() { return _value; }
    const T* operator->() const { return &_value; }
    T* operator->() { return &_value; }

    bool TakesText() const override { return true; }

    void SetFromText(std::string_view text) override
    {
        ParseSetting(text, _value);
        TellHolder();
    }

    void CopyFrom(const Field& other) override
    {
        _value = dynamic_cast<const Setting&>(other)._value;
        TellHolder();
    }

private:
    T _value;
};

} // namespace Engine
