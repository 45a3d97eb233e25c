#include "live/display/TapEffectManagerBase.h"

#include "assets/bundles/AssetBundleAssetLoader.h"
#include "core/Log.h"
#include "engine/canvas/Rect.h"
#include "framework/appbase/Option.h"

REGISTER_COMPONENT(TapEffectConfig, DataAsset);
REGISTER_COMPONENT(TapEffectConfig::Data, DataAsset).Named("TapEffectData");
REGISTER_COMPONENT(TapEffectManagerBase);

namespace {

constexpr int CopiesOfAnEffect = 8;

Task<Template<TapEffectConfig>> LoadEffectSetAsync(int type)
{
    const std::string name = fmt::format("tap_effect_{:02}", type + 1);
    const auto set = co_await AssetBundleAssetLoader::Instance()->LoadOrNothingAsync<Template<TapEffectConfig>>(name);
    if (!set)
        LOG_ERROR("There is no {}", name);
    co_return set || type == 0 ? set : co_await LoadEffectSetAsync(0);
}

} // namespace

Task<> TapEffectManagerBase::InitializeAsync(std::optional<int> tapEffectType, bool isPreloadMaterial)
{
    const int load = ++_latestLoad;
    const auto set = co_await LoadEffectSetAsync(tapEffectType.value_or(Option::Current().TapEffectTypeClamped()));
    if (load != _latestLoad)
        co_return;

    Clear();
    if (_config)
        _config->GetNode()->Parent()->Destroy();
    _dataDic.clear();
    _config = set ? Instantiate(set, Node::NewInactive("templates", GetNode())) : nullptr;
    if (!_config)
        co_return;
    for (const Ref<TapEffectConfig::Data>& data : _config->DataList) {
        for (const NoteType type : *data->TargetTypes)
            _dataDic.insert_or_assign(type, data);
    }

    if (!isPreloadMaterial)
        co_return;
    for (const Ref<TapEffect>& effect : _config->GetNode()->FindAll<TapEffect>(WithInactive)) {
        for (int copy = 0; copy < CopiesOfAnEffect; ++copy)
            GetEffect(effect);
    }
}

Ref<TapEffect> TapEffectManagerBase::GetEffect(Ref<TapEffect> baseEffect)
{
    return _buffers.try_emplace(baseEffect.Id(), baseEffect, CopiesOfAnEffect, GetNode(), true).first->second.Get();
}

Ref<TapEffect> TapEffectManagerBase::PlayEffect(Ref<TapEffect> baseEffect, Vector3 position)
{
    if (!baseEffect)
        return nullptr;
    const Ref<TapEffect> effect = GetEffect(baseEffect);
    effect->GetRect()->SetLocalPosition(position);
    effect->SetActive(true);
    return effect;
}

void TapEffectManagerBase::PlayPerfect(NoteType type, Vector3 position)
{
    PlayEffect(TapEffectOf(type, Evaluation::Perfect), position);
}

void TapEffectManagerBase::Clear()
{
    for (const Ref<Node>& child : GetNode()->Children()) {
        if (child->Get<TapEffect>())
            child->Destroy();
    }
    _buffers.clear();
}

Ref<TapEffect> TapEffectManagerBase::TapEffectOf(NoteType type, Evaluation evaluation) const
{
    const auto data = _dataDic.find(type);
    return data == _dataDic.end() ? nullptr : EffectAt(data->second->TapEffects, std::to_underlying(evaluation));
}

Ref<TapEffect> TapEffectManagerBase::HoldEffectOf(NoteType type) const
{
    const auto data = _dataDic.find(type);
    return data == _dataDic.end() ? nullptr : Ref<TapEffect>(data->second->HoldEffect);
}
