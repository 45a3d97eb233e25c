#pragma once

#include <string>
#include <variant>
#include <vector>

namespace Orvel::ADV {

// The parameters that a command takes, each bound to one of its fields. What a line leaves out keeps its default.
class ADVCommandParams {
public:
    using Field = std::variant<std::string*, int*, float*>;
    // The key of the value that follows the command's name.
    static constexpr const char* Positional = "";

    explicit ADVCommandParams(std::string commandName) : _commandName(std::move(commandName)) {}

    // Of two declarations of a key the first holds, so who replaces one of the base declares it before the base does.
    void Required(const std::string& key, Field field) { Add(key, field, true); }
    void Optional(const std::string& key, Field field) { Add(key, field, false); }

    // Fills the fields from "name：value、key：value". Throws when that cannot be done.
    void Read(const std::string& parameterText) const;
    // The present value of a text, or null when there is no such parameter or it is a number.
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
