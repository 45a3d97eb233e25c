#include "features/music/widgets/MusicCategoryLabel.h"

#include "master/music/MusicMaster.h"

REGISTER_COMPONENT(MusicCategoryLabel);

void MusicCategoryLabel::Show(MusicCategory category)
{
    const Color color = _colors->at(std::to_underlying(category));
    _frame->SetColor(color);
    _text->SetColor(color);
    _text->SetText(EnumText(category));
}
