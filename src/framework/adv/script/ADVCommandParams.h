#pragma once

#include <string>
#include <variant>
#include <vector>

namespace Orvel::ADV {

// The parameters that a command takes. Each is bound to a field of the command, which keeps its initial value when the
// script leaves the parameter out.
class ADVCommandParams {
public:
    using Field = std::variant<std::string*, int*, float*>;
    // The key of the value that directly follows the command's name.
    static constexpr const char* Positional = "";

    explicit ADVCommandParams(std::string commandName) : _commandName(std::move(commandName)) {}

    // When a key is declared twice, only the first declaration counts. So a command can replace a parameter of its base
    // class: it declares the parameter first, and then calls DeclareParameters() of the base class.
    void Required(const std::string& key, Field field) { Add(key, field, true); }
    void Optional(const std::string& key, Field field) { Add(key, field, false); }

    // Fills the fields from a text like "name：value、key：value". The first key is the name of the command itself, and
    // the value behind it goes to the parameter `Positional`. Throws std::invalid_argument when a value cannot be read
    // or a required parameter is missing.
    void Read(const std::string& parameterText) const;
    // Returns the current value of a text parameter. Null when there is no such parameter, or when it is a number.
    const std::string* TextOf(const std::string& key) const;

private:
    struct Parameter {
        std::string key;
        Field field;
        bool isRequired;
    };

    void Add(const std::string& key, Field field, bool isRequired);
    const Parameter* Find(const std::string& key) const;

    std::string _commandName;
    std::vector<Parameter> _paramFields;
};

} // namespace Orvel::ADV
