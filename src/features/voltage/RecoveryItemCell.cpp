#include "features/voltage/RecoveryItemCell.h"

#include "assets/sound/SoundExtensions.h"
#include "core/Format.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(RecoveryItemCell);

void RecoveryItemCell::Initialize(const StockMaster* item)
{
    _item = item;
    ShowTexture(item->GetTextureAsync(), _icon);
    _nameText->SetText(item->Name);
    _recoveryText->SetText(Format("+{0}", item->RecoveryAmount));
    _ownedText->SetAmount(Player::GetStockNum(item->Id));
    SoundExtensions::AddSE(_spinner);
}

int RecoveryItemCell::Recovery() const
{
    return UsingNum() * _item->RecoveryAmount;
}

void RecoveryItemCell::LimitTo(int recovery)
{
    const int fitting = _item->RecoveryAmount > 0 ? std::max(0, recovery) / _item->RecoveryAmount : 0;
    _spinner->SetMax(static_cast<float>(std::min(fitting, Player::GetStockNum(_item->Id))));
}
