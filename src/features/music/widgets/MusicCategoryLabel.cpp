#include "features/music/widgets/MusicCategoryLabel.h"

#include "core/Numbers.h"
#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(MusicCategoryLabel);

void MusicCategoryLabel::Show(MusicCategory category)
{
    SetActive(IsDefined(category)); // the server may send a category that this version of the game does not know
    const Color color = At(*_colors, std::to_underlying(category));
    _frame->SetColor(color);
    _text->SetColor(color);
    _text->SetText(EnumText(category));
}
