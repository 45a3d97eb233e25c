#include "engine/text/FontFace.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include <fmt/format.h>
#include <ft2build.h>
#include <hb.h>
#include FT_FREETYPE_H

namespace Engine {

namespace {

constexpr hb_feature_t Feature(hb_tag_t tag, bool on)
{
    return {tag, on ? 1u : 0u, HB_FEATURE_GLOBAL_START, HB_FEATURE_GLOBAL_END};
}

} // namespace

struct FontFace::Libraries {
    hb_blob_t* file = nullptr;
    hb_font_t* shaper = nullptr;
    hb_buffer_t* buffer = hb_buffer_create();
    FT_Library freeType = nullptr;
    FT_Face outlines = nullptr;
    int index = 0;
    float emsPerUnit = 0;

    ~Libraries()
    {
        FT_Done_FreeType(freeType);
        hb_buffer_destroy(buffer);
        hb_font_destroy(shaper);
        hb_blob_destroy(file);
    }

    FT_Face Outlines()
    {
        if (outlines)
            return outlines;
        unsigned length = 0;
        const auto* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(file, &length));
        if ((!freeType && FT_Init_FreeType(&freeType)) || FT_New_Memory_Face(freeType, bytes, length, index, &outlines))
            throw std::runtime_error("The outlines of a font cannot be read");
        return outlines;
    }
};

const FontFace& FontFace::Open(const std::string& path, int index)
{
    static std::map<std::pair<std::string, int>, FontFace> faces;
    return faces.try_emplace({path, index}, path, index).first->second;
}

FontFace::FontFace(const std::string& path, int index) : _libraries(std::make_unique<Libraries>())
{
    Libraries& self = *_libraries;
    self.file = hb_blob_create_from_file(path.c_str());
    self.index = index;
    if (index < 0 || static_cast<unsigned>(index) >= hb_face_count(self.file))
        throw std::runtime_error(fmt::format("{} is missing, or has no font face {}", path, index));

    hb_face_t* face = hb_face_create(self.file, index);
    self.shaper = hb_font_create(face);
    self.emsPerUnit = 1.0f / static_cast<float>(hb_face_get_upem(face));
    hb_face_destroy(face);
}

FontFace::~FontFace() = default;

bool FontFace::HasCharacter(char32_t character) const
{
    hb_codepoint_t glyph = 0;
    return hb_font_get_nominal_glyph(_libraries->shaper, character, &glyph);
}

void FontFace::Shape(std::span<const char32_t> characters, bool tabularDigits, std::span<ShapedGlyph> glyphs) const
{
    Libraries& self = *_libraries;
    const auto ems = [&](hb_position_t units) { return static_cast<float>(units) * self.emsPerUnit; };

    hb_buffer_clear_contents(self.buffer);
    hb_buffer_set_content_type(self.buffer, HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_set_cluster_level(self.buffer, HB_BUFFER_CLUSTER_LEVEL_MONOTONE_CHARACTERS);
    for (size_t i = 0; i < characters.size(); ++i)
        hb_buffer_add(self.buffer, characters[i], static_cast<unsigned>(i));
    hb_buffer_set_direction(self.buffer, HB_DIRECTION_LTR);
    hb_buffer_set_language(self.buffer, hb_language_from_string("zh-Hant", -1));
    hb_buffer_guess_segment_properties(self.buffer);

    // Ligatures are switched off, because texts are revealed, animated and edited character by character.
    const hb_feature_t features[] = {
        Feature(HB_TAG('l', 'i', 'g', 'a'), false),
        Feature(HB_TAG('c', 'a', 'l', 't'), false),
        Feature(HB_TAG('t', 'n', 'u', 'm'), tabularDigits),
    };
    hb_shape(self.shaper, self.buffer, features, std::size(features));

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(self.buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(self.buffer, nullptr);
    std::ranges::fill(glyphs, ShapedGlyph{});
    size_t next = 0;
    for (unsigned i = 0; i < count; ++i) {
        const size_t character = std::max<size_t>(infos[i].cluster, next);
        const bool belongsToNextCluster =
            i + 1 < count && infos[i + 1].cluster > infos[i].cluster && infos[i + 1].cluster <= character;
        if (character >= glyphs.size() || belongsToNextCluster)
            continue;
        glyphs[character] = {infos[i].codepoint, ems(positions[i].x_advance), ems(positions[i].x_offset),
                             ems(positions[i].y_offset)};
        next = character + 1;
    }
}

GlyphBitmap FontFace::Render(uint32_t glyph, int pixelsPerEm) const
{
    FT_Face face = _libraries->Outlines();
    if (face->size->metrics.y_ppem != pixelsPerEm)
        FT_Set_Pixel_Sizes(face, 0, pixelsPerEm);
    if (FT_Load_Glyph(face, glyph, FT_LOAD_RENDER | FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
        return {};

    const FT_Bitmap& source = face->glyph->bitmap;
    GlyphBitmap bitmap{face->glyph->bitmap_left,
                       face->glyph->bitmap_top,
                       static_cast<int>(source.width),
                       static_cast<int>(source.rows),
                       {}};
    bitmap.pixels.resize(size_t{source.width} * source.rows);
    for (int y = 0; y < bitmap.height; ++y)
        std::copy_n(source.buffer + y * source.pitch, bitmap.width, bitmap.pixels.begin() + y * bitmap.width);
    return bitmap;
}

} // namespace Engine
