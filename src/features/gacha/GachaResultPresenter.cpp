#include "features/gacha/GachaResultPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "assets/sound/BGMAttribute.h"

REGISTER_COMPONENT(GachaResultPresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_gachatop"});

Task<> GachaResultPresenter::InitializeAsync(std::shared_ptr<GachaDrawData> draw)
{
    _draw = std::move(draw);
    _titleHeaderModule->UpdateData(CommonTextType::Gacha, CommonTextType::Result);
    return {};
}
