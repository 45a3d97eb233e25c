#include "engine/scene/Field.h"

#include <algorithm>

namespace Engine {

Field* FieldHolder::FindField(std::string_view name) const
{
    const auto found = std::ranges::find(_fields, name, &Field::FieldName);
    return found == _fields.end() ? nullptr : *found;
}

void FieldHolder::Enlist(Field& field)
{
    // Base classes are constructed first, but their fields must come last in the list. So each class inserts its fields
    // at the front. While the members of a class are being constructed, typeid(*this) is that class. When typeid(*this)
    // changes, the fields of a derived class begin.
    const std::type_info& declaringClass = typeid(*this);
    if (!_enlistingClass || *_enlistingClass != declaringClass) {
        _enlistingClass = &declaringClass;
        _enlistedOfClass = 0;
    }
    _fields.insert(_fields.begin() + _enlistedOfClass++, &field);
}

Field::Field(FieldHolder* holder, const char* name) : _holder(holder), _name(name)
{
    holder->Enlist(*this);
}

void Field::SetFromText(std::string_view)
{
    throw FieldError("this field cannot be set in a layout");
}

void Field::Fill(Node&, int)
{
    throw FieldError("this field does not refer to a node");
}

} // namespace Engine
