#include "features/gacha/draw/newmember/NewMemberLogoPerformance.h"

#include "engine/layout/Clone.h"
#include "features/gacha/draw/newmember/NewMemberAnimationModel.h"
#include "features/gacha/draw/newmember/NewMemberLogoCard.h"
#include "master/gacha/GachaMaster.h"
#include "ui/effects/TextureExtensions.h"
#include "ui/extensions/TransformExtensions.h"

REGISTER_COMPONENT(NewMemberLogoPerformance);

namespace {

// Limits how far a picture is moved, so that it still covers its strip. `distance` and the result are fractions of the
// picture's `length`. `half` is half the length of the strip, in the same unit as `length`.
float Limited(float distance, float half, float length)
{
    const float most = std::max(0.0f, 0.5f - half / length);
    return std::clamp(distance, -most, most);
}

} // namespace

Task<> NewMemberLogoPerformance::PlayAsync(const GachaMaster* gacha, Models models, CancelToken token)
{
    constexpr float RestSeconds = 3;
    SetActive(true);
    AddCards(models);
    co_await TextureExtensions::BindAsync(gacha->GetLogoTextureAsync(), _logo, LoadingLook::Transparent);
    co_await CatchCancel(_logoAnimation->PlayToEnd({}, token));
    co_await CatchCancel(Delay(RestSeconds, token));
    SetActive(false);
    TransformExtensions::DestroyChildren(_container);
}

void NewMemberLogoPerformance::AddCards(const Models& models)
{
    using FocusType = Shared::Objects::Card::IllustFocusType;
    std::vector<Face> faces;
    for (int index = 0; index < std::ssize(models); ++index) {
        const Ref<NewMemberLogoCard> card = Clone(Ref<NewMemberLogoCard>(_characterBase), _container->GetNode());
        const Shared::Objects::Card& shown = *models[index]->Card;
        const Ref<Rect> rect = card->Render(index, *models[index], models.size() > 1);
        // GetCardIllustFocusDistance() returns fractions of half the picture's size, but Face needs fractions of the
        // whole size.
        faces.push_back({shown.GetCardIllustFocusDistance(FocusType::CenterX) / 2,
                         shown.GetCardIllustFocusDistance(FocusType::HeadY) / 2, rect});
    }
    FaceCentering(faces);
}

void NewMemberLogoPerformance::FaceCentering(const std::vector<Face>& faces)
{
    const Vector2 strip = _container->Size() / Vector2{float(faces.size()), 1};
    for (const auto& [centerX, headY, card] : faces) {
        const Vector2 size = card->Size();
        card->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
        card->SetSize(size);
        card->SetPivot(Vector2{0.5f, 0.5f}
                       + Vector2{Limited(centerX, strip.x / 2, size.x), Limited(headY, strip.y / 2, size.y)});
        card->SetLocalPosition({});
    }
}
