#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"

struct EventMaster;

// The buttons that lead to a medley event's lives, with the number of tickets that a live costs.
class EventMedleyButtons : public Component {
public:
    Task<> RenderAsync(const EventMaster* master);

private:
    Wired<TextureImage[]> _stockImages{this, "_stockImages"};
    Wired<Button> _multiMedleyButton{this, "_multiMedleyButton"};
    Wired<Button> _soloMedleyButton{this, "_soloMedleyButton"};
    Wired<Label> _price{this, "_price"};                   // the text in the layout is a format string
    Wired<Label> _stockName{this, "_stockName", Optional}; // also a format string in the layout
    Wired<Label> _currentNum{this, "_currentNum", Optional};
};
