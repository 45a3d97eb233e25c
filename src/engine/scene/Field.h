#pragma once

#include "engine/scene/Type.h"

#include <stdexcept>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace Engine {

class Field;
class Node;

// Says what is wrong with a value for a field. Whoever reads the file adds its name, the line and the field.
class FieldError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Something whose fields a layout or data file fills by name: every component, and the tracks of timelines.
class FieldHolder {
public:
    FieldHolder() = default;
    FieldHolder(const FieldHolder&) = delete;
    FieldHolder& operator=(const FieldHolder&) = delete;
    virtual ~FieldHolder() = default;

    // Those of one class in declaration order, the most derived class first.
    const std::vector<Field*>& Fields() const { return _fields; }
    Field* FindField(std::string_view name) const;

    // Called after a setting has taken a value from text or from another field, but not after an assignment.
    virtual void OnSettingChanged(Field&) {}

private:
    friend class Field;

    void Enlist(Field& field);

    std::vector<Field*> _fields;
    const std::type_info* _enlistingClass = nullptr;
    int _enlistedOfClass = 0;
};

// A member that registers itself with its holder under a name. This is the side that the layout loader sees;
// Wired and Setting are the usual kinds. What a field cannot take throws FieldError.
class Field {
public:
    // The name must stay: it is a literal.
    Field(FieldHolder* holder, const char* name);
    Field(const Field&) = delete;
    Field& operator=(const Field&) = delete;
    virtual ~Field() = default;

    std::string_view FieldName() const { return _name; }

    virtual bool TakesText() const { return false; }
    virtual void SetFromText(std::string_view text);

    // Takes the value of the same setting of another holder. Other kinds of field do nothing.
    virtual void CopyFrom(const Field&) {}

    virtual bool TakesNodes() const { return false; }
    virtual bool IsList() const { return false; }

    // The component that it wants of a node; empty when it wants the node itself.
    virtual Type WantedType() const { return {}; }

    // A list takes the node at the index, leaving gaps null; without one, behind its last entry.
    static constexpr int NoIndex = -1;
    virtual void Fill(Node& node, int index = NoIndex);

    // Whether a layout had to fill it and has not.
    virtual bool IsMissing() const { return false; }

protected:
    void TellHolder() { _holder->OnSettingChanged(*this); }

private:
    FieldHolder* _holder;
    const char* _name;
};

} // namespace Engine
