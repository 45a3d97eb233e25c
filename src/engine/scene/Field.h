#pragma once

#include "engine/scene/Type.h"

#include <stdexcept>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace Engine {

class Field;
class Node;

// Tells what is wrong with a value for a field. The code that reads the file catches this error, and adds the names of
// the file and the field, and the line.
class FieldError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The base of all objects whose fields are filled by name from a layout or a data file: components, and the tracks of
// timelines with their clips.
class FieldHolder {
public:
    FieldHolder() = default;
    FieldHolder(const FieldHolder&) = delete;
    FieldHolder& operator=(const FieldHolder&) = delete;
    virtual ~FieldHolder() = default;

    // The fields of the most derived class come first, those of its bases later. The fields of one class are in the
    // order in which it declares them.
    const std::vector<Field*>& Fields() const { return _fields; }
    Field* FindField(std::string_view name) const;

    // Called after SetFromText() or CopyFrom() has changed a setting, but not after code has assigned a value.
    virtual void OnSettingChanged(Field&) {}

private:
    friend class Field;

    void Enlist(Field& field);

    std::vector<Field*> _fields;
    const std::type_info* _enlistingClass = nullptr;
    int _enlistedOfClass = 0;
};

// A member variable that registers itself with its holder under a name, so that a layout can fill it. The usual kinds
// are Wired and Setting. The code that loads layouts uses this base class. SetFromText() and Fill() throw FieldError
// for a value that the field cannot take.
class Field {
public:
    // The name is not copied, so it must be a string literal.
    Field(FieldHolder* holder, const char* name);
    Field(const Field&) = delete;
    Field& operator=(const Field&) = delete;
    virtual ~Field() = default;

    std::string_view FieldName() const { return _name; }

    virtual bool TakesText() const { return false; }
    virtual void SetFromText(std::string_view text);

    // Copies the value of the same setting from another object. Fields that are not a Setting do nothing.
    virtual void CopyFrom(const Field&) {}

    virtual bool TakesNodes() const { return false; }
    virtual bool IsList() const { return false; }

    // The type of the component to which the field refers. Empty when it refers to a node.
    virtual Type WantedType() const { return {}; }

    static constexpr int NoIndex = -1;
    // Makes the field refer to this node, or to a component of it. A list stores the reference at `index`. If the list
    // is too short for that, it is first filled up with null. With NoIndex, the reference is added at the end.
    virtual void Fill(Node& node, int index = NoIndex);

    // Whether the layout should have filled the field, but has not.
    virtual bool IsMissing() const { return false; }

protected:
    void TellHolder() { _holder->OnSettingChanged(*this); }

private:
    FieldHolder* _holder;
    const char* _name;
};

} // namespace Engine
