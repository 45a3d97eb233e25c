#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct EventMaster;

// The ways into a medley event's lives, with the tickets that one takes.
class EventMedleyButtons : public Component {
public:
    Task<> RenderAsync(const EventMaster* master);

private:
    Wired<TextureImage[]> _stockImages{this, "_stockImages"};
    Wired<Button> _multiMedleyButton{this, "_multiMedleyButton"};
    Wired<Button> _soloMedleyButton{this, "_soloMedleyButton"};
    Wired<Label> _price{this, "_price"};                   // its text in the layout is the format
    Wired<Label> _stockName{this, "_stockName", Optional}; // as well
    Wired<Label> _currentNum{this, "_currentNum", Optional};
};
