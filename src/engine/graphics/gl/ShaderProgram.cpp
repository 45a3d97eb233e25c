#include "engine/graphics/gl/ShaderProgram.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Log.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/gl/GpuTexture.h"

#include <GLES3/gl3.h>
#include <fmt/core.h>

#include <map>
#include <stdexcept>

namespace Engine {
namespace {

constexpr std::string_view PlainShader = "Plain";

std::string ReadSource(std::string_view name)
{
    const auto file = SafePath(ContentFolder() / "shaders", fmt::format("{}.glsl", name));
    const std::optional<std::string> source = file ? ReadTextFile(*file, IfMissing::Silent) : std::nullopt;
    if (!source)
        throw std::runtime_error("there is no such file in content/shaders/");
    return *source;
}

// Compiles a shader and attaches it to the program. Returns the shader, which stays in memory until it is detached.
GLuint Attach(GLuint program, GLenum stage, const std::string& source)
{
    const GLuint shader = glCreateShader(stage);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);

    GLint isCompiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
    if (!isCompiled) {
        char message[2048] = "";
        glGetShaderInfoLog(shader, sizeof message, nullptr, message);
        throw std::runtime_error(message);
    }
    return shader;
}

void Link(GLuint program)
{
    glLinkProgram(program);
    GLint isLinked = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &isLinked);
    if (!isLinked) {
        char message[2048] = "";
        glGetProgramInfoLog(program, sizeof message, nullptr, message);
        throw std::runtime_error(message);
    }
}

Texture& WhiteTexture()
{
    static Texture white(Bitmap(1, 1, Color::White));
    return white;
}

Vector4 AsNumbers(const Material::Value* value)
{
    if (const auto* number = std::get_if<float>(value))
        return {*number, *number, *number, *number};
    if (const auto* color = std::get_if<Color>(value))
        return {color->r, color->g, color->b, color->a};
    const auto* vector = std::get_if<Vector4>(value);
    return vector ? *vector : Vector4{};
}

void SetNumbers(GLint location, GLenum type, Vector4 numbers)
{
    switch (type) {
    case GL_FLOAT:
        return glUniform1f(location, numbers.x);
    case GL_FLOAT_VEC2:
        return glUniform2f(location, numbers.x, numbers.y);
    case GL_FLOAT_VEC3:
        return glUniform3f(location, numbers.x, numbers.y, numbers.z);
    case GL_FLOAT_VEC4:
        return glUniform4f(location, numbers.x, numbers.y, numbers.z, numbers.w);
    default:
        return glUniform1i(location, int(numbers.x));
    }
}

} // namespace

const ShaderProgram& ShaderProgram::For(const Material* material, bool isTextured, int roundClipCount, bool isStencil)
{
    static std::map<std::pair<std::string, std::string>, ShaderProgram> programs;

    std::string definitions = fmt::format("#define TEXTURED {:d}\n#define ROUND_CLIPS {}\n#define STENCIL {:d}\n",
                                          isTextured, roundClipCount, isStencil);
    if (material) {
        for (const std::string& keyword : material->AllKeywords())
            definitions += fmt::format("#define {}\n", keyword);
    }
    const std::pair key{material ? material->Shader() : std::string(PlainShader), definitions};
    try {
        return programs.try_emplace(key, key.first, definitions).first->second;
    } catch (const std::runtime_error& error) {
        if (!material)
            throw;
        LOG_ERROR("The shader \"{}\" cannot be used: {}", key.first, error.what());
        return programs.emplace(key, For(nullptr, isTextured, roundClipCount, isStencil)).first->second;
    }
}

ShaderProgram::ShaderProgram(std::string_view shader, std::string_view definitions) : _program(glCreateProgram())
{
    try {
        const GLuint vertex = Attach(_program, GL_VERTEX_SHADER, "#version 300 es\n" + ReadSource("frame/Vertex"));
        const GLuint fragment = Attach(_program, GL_FRAGMENT_SHADER,
                                       fmt::format("#version 300 es\n{}{}\n#line 1\n{}", definitions,
                                                   ReadSource("frame/Fragment"), ReadSource(shader)));
        Link(_program);
        glDetachShader(_program, vertex);
        glDetachShader(_program, fragment);
    } catch (...) {
        glDeleteProgram(_program);
        throw;
    }

    GLint count = 0;
    glGetProgramiv(_program, GL_ACTIVE_UNIFORMS, &count);
    for (GLint index = 0; index < count; ++index) {
        char name[128] = "";
        GLint length = 0;
        GLenum type = 0;
        glGetActiveUniform(_program, index, sizeof name, nullptr, &length, &type, name);
        _uniforms.push_back({name, glGetUniformLocation(_program, name), type});
        _readsBackdrop |= _uniforms.back().name == "_Backdrop";
    }
}

void ShaderProgram::Use(const Material* material, const Inputs& inputs) const
{
    glUseProgram(_program);
    int nextUnit = 0;
    const auto setTexture = [&](GLint location, Texture* texture) {
        (texture ? *texture : WhiteTexture()).Upload().BindAsSource(nextUnit);
        glUniform1i(location, nextUnit++);
    };

    for (const auto& [name, location, type] : _uniforms) {
        if (name == "_MainTex") {
            setTexture(location, inputs.mainTexture);
        } else if (name == "_Backdrop") {
            setTexture(location, inputs.backdrop);
        } else if (name == "_RoundClips[0]") {
            glUniform4fv(location, GLsizei(inputs.roundClips.size()), &inputs.roundClips.front().x);
        } else if (const Material::Value* value = material ? material->FindValue(name) : nullptr;
                   type == GL_SAMPLER_2D) {
            const auto* texture = std::get_if<std::shared_ptr<Texture>>(value);
            setTexture(location, texture ? texture->get() : nullptr);
        } else {
            SetNumbers(location, type, AsNumbers(value));
        }
    }
}

} // namespace Engine
