#pragma once

#include "engine/text/Label.h"

// Rasterises what the labels below a node say now, shown or not. A glyph is made when it is first drawn, and in the
// middle of a song that would be a stutter.
inline void MakeGlyphs(Ref<Node> node)
{
    for (const Ref<Label>& label : node->FindAll<Label>(WithInactive))
        label->GetMesh();
}
