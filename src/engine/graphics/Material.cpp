#include "engine/graphics/Material.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Field.h"

#include <fmt/core.h>

#include <charconv>
#include <sstream>
#include <utility>

namespace Engine {
namespace {

constexpr std::string_view MainTextureName = "_MainTex";

Material::Values& Globals()
{
    static Material::Values globals;
    return globals;
}

void Store(Material::Values& values, std::string_view name, Material::Value value)
{
    if (const auto stored = values.find(name); stored != values.end())
        stored->second = std::move(value);
    else
        values.emplace(name, std::move(value));
}

Material::Value ParseValue(std::string_view text)
{
    float number = 0;
    const char* end = text.data() + text.size();
    if (const auto result = std::from_chars(text.data(), end, number); result.ec == std::errc{} && result.ptr == end)
        return number;
    if (const std::optional<Color> color = ParseColor(text))
        return *color;
    if (const std::shared_ptr<Picture> picture = Picture::Load(text))
        return picture->GetTexture();
    throw FieldError(fmt::format("\"{}\" is not a number, a colour or the name of a picture", text));
}

} // namespace

std::shared_ptr<Material> Material::Parse(std::string_view text)
{
    std::istringstream words{std::string(text)};
    std::string word;
    if (!(words >> word))
        return nullptr;

    auto material = std::make_shared<Material>(word);
    while (words >> word) {
        if (const std::size_t equals = word.find('='); equals != std::string::npos)
            Store(material->_values, word.substr(0, equals), ParseValue(word.substr(equals + 1)));
        else
            material->SetKeyword(word, true);
    }
    return material;
}

template <class T> T Material::Get(std::string_view name, T missing) const
{
    const T* value = std::get_if<T>(FindValue(name));
    return value ? *value : missing;
}

void Material::SetFloat(std::string_view name, float value)
{
    Store(_values, name, value);
}

void Material::SetVector(std::string_view name, Vector4 value)
{
    Store(_values, name, value);
}

void Material::SetColor(std::string_view name, Color value)
{
    Store(_values, name, value);
}

void Material::SetTexture(std::string_view name, std::shared_ptr<Texture> value)
{
    Store(_values, name, std::move(value));
}

float Material::GetFloat(std::string_view name) const
{
    return Get(name, 0.0f);
}

Color Material::GetColor(std::string_view name) const
{
    return Get(name, Color::Clear);
}

std::shared_ptr<Texture> Material::GetTexture(std::string_view name) const
{
    return Get(name, std::shared_ptr<Texture>());
}

std::shared_ptr<Texture> Material::MainTexture() const
{
    return GetTexture(MainTextureName);
}

void Material::SetMainTexture(std::shared_ptr<Texture> texture)
{
    SetTexture(MainTextureName, std::move(texture));
}

void Material::SetKeyword(std::string_view keyword, bool isOn)
{
    if (isOn)
        _keywords.emplace(keyword);
    else
        _keywords.erase(std::string(keyword));
}

void Material::SetGlobal(std::string_view name, Value value)
{
    Store(Globals(), name, std::move(value));
}

const Material::Value* Material::FindValue(std::string_view name) const
{
    for (const Values* values : {&_values, &std::as_const(Globals())}) {
        if (const auto found = values->find(name); found != values->end())
            return &found->second;
    }
    return nullptr;
}

void ParseSetting(std::string_view text, std::shared_ptr<Material>& material)
{
    material = Material::Parse(text);
}

} // namespace Engine
