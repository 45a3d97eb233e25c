#include "ui/input/InputValidate.h"

#include "core/Utf8.h"

std::string InputValidate::Cleanup(std::string_view text)
{
    std::u32string characters = Utf8::Decode(text);
    std::erase_if(characters,
                  [](char32_t character) { return character == '\r' || character == '\n' || character > 0xFFFF; });
    return Utf8::Encode(characters);
}
