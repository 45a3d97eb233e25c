#pragma once

#include "engine/math/Color.h"
#include "engine/math/Vector4.h"

#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <variant>

namespace Engine {

class Texture;

// A shader with the values of its parameters. Graphics that hold the same std::shared_ptr share the material, and a
// change affects all of them. To change only one graphic, give it a copy of the material. Graphics with equal materials
// are drawn together. The shader "Name" is the file content/shaders/Name.glsl; the README there tells how to write one.
class Material {
public:
    using Value = std::variant<float, Vector4, Color, std::shared_ptr<Texture>>;
    using Values = std::map<std::string, Value, std::less<>>;
    using Keywords = std::set<std::string, std::less<>>;

    explicit Material(std::string shader) : _shader(std::move(shader)) {}

    // Reads "Glow _SOFT _Width=3 _Color=#FF4FA8 _Noise=fx/noise", as layouts write a material: the shader, then
    // keywords and values. Throws FieldError when a value is neither a number, a colour nor the name of a picture. An
    // empty text gives null.
    static std::shared_ptr<Material> Parse(std::string_view text);

    const std::string& Shader() const { return _shader; }

    void SetFloat(std::string_view name, float value);
    void SetVector(std::string_view name, Vector4 value);
    void SetColor(std::string_view name, Color value);
    void SetTexture(std::string_view name, std::shared_ptr<Texture> value);
    // A value that the material does not have is looked up among the global ones, see SetGlobal(). A value that was
    // never set is 0, transparent or null.
    float GetFloat(std::string_view name) const;
    Color GetColor(std::string_view name) const;
    std::shared_ptr<Texture> GetTexture(std::string_view name) const;

    // The value "_MainTex". When it is set, it is drawn in place of the graphic's own texture.
    std::shared_ptr<Texture> MainTexture() const;
    void SetMainTexture(std::shared_ptr<Texture> texture);

    // A keyword is a macro that is defined when the shader is compiled.
    void SetKeyword(std::string_view keyword, bool isOn);
    bool HasKeyword(std::string_view keyword) const { return _keywords.contains(keyword); }

    // Sets a value for all shaders. A material that has a value of the same name keeps its own.
    static void SetGlobal(std::string_view name, Value value);

    bool operator==(const Material&) const = default;

    // For the renderer.
    const Keywords& AllKeywords() const { return _keywords; }
    // The material's own value, else the global one, else null.
    const Value* FindValue(std::string_view name) const;

private:
    template <class T> T Get(std::string_view name, T missing) const;

    std::string _shader;
    Values _values;
    Keywords _keywords;
};

void ParseSetting(std::string_view text, std::shared_ptr<Material>& material);

} // namespace Engine
