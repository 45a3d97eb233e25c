#include "features/map/objects/MapObjectBehaviour.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/services/Vibration.h"
#include "features/map/objects/MapLoadSceneSelectPopup.h"
#include "framework/popup/OpenPopup.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/CommonTexts.h"

REGISTER_COMPONENT(MapObjectBehaviour);

const EnumTable& DescribeEnum(LoadSceneType)
{
    using enum LoadSceneType;
    static const EnumTable table{{None, "None"}, {Quest, "Quest"}, {Tower, "Tower"}};
    return table;
}

void ParseSetting(std::string_view text, LoadSceneData& data)
{
    const std::size_t colon = text.find(':');
    if (colon == std::string_view::npos)
        throw FieldError("expected a kind and an id, such as Quest:2");
    Engine::ParseSetting(text.substr(0, colon), data.SceneType);
    Engine::ParseSetting(text.substr(colon + 1), data.Id);
}

void MapObjectBehaviour::ShowLoadSceneSelectPopup() const
{
    SoundPlayer::SE().Play(OutgameSE::OK);
    const bool hasTitle = !_popupTitles->empty() && !_popupTitles->front().empty();
    OpenPopupAsync<MapLoadSceneSelectPopup>(hasTitle ? _popupTitles->front() : GetText(CommonTextType::Confirm),
                                            *_loadScenes)
        .Forget();
}

void MapObjectBehaviour::PlayMapSound(int soundId) const
{
    SoundPlayer::PlayMap(soundId);
}

void MapObjectBehaviour::PlayStampVoice(int stampId) const
{
    const StampMaster* stamp = StampMaster::GetOrDefault(stampId);
    if (stamp && stamp->HasVoice)
        SoundPlayer::PlayStamp(stamp);
}

void MapObjectBehaviour::PlayOutGameSE(int soundId) const
{
    if (IsDefined(static_cast<OutgameSE>(soundId)))
        SoundPlayer::SE().Play(static_cast<OutgameSE>(soundId));
}

void MapObjectBehaviour::Vibrate() const
{
    Vibration::Get().Vibrate();
}
