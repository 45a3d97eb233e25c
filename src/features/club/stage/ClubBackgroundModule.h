#pragma once

#include "features/club/stage/ClubCharacter.h"
#include "features/club/stage/ClubItemObject.h"
#include "framework/scene/ModuleBase.h"
#include "shared/helpers/CommonValueType.h"

class ClubCustomizeDisc;
class LiveLaneView;
struct Option;
class PreviewNoteManager;
namespace Engine {
class Camera;
class Graphic;
class TextureImage;
} // namespace Engine

// The club's stage, with its dancers and items. Screens share one for the whole run, and it shows whatever the last of
// them left. It stands in the world: a screen sees it through a camera of its own, <Camera layout="ClubCamera"/>.
class ClubBackgroundModule : public ModuleBase {
public:
    using ItemPredicate = std::function<bool(const ClubItemObject&)>;

    // With a default sprite, an item is a picture on the renderer; without, it is made from its template.
    struct SpotConfig : Component {
        Setting<int> SpotId{this, "SpotId"};
        Wired<Sprite> Renderer{this, "Renderer", Optional};
        Setting<std::shared_ptr<Picture>> DefaultSprite{this, "DefaultSprite"};
        // Is shown while the spot is empty.
        Wired<Node> DefaultObject{this, "DefaultObject", Optional};
    };

    struct Formation : Component {
        Setting<std::vector<Vector3>> Positions{this, "Positions"};
    };

    // Lets the tables decide what is drawn over what.
    class OrderSetting : public Component {
    public:
        void Apply() const;

    private:
        Setting<CommonValueType> _type{this, "_type"};
        WiredList<Graphic> _renderers{this, "_renderers"};
    };

    static constexpr int RaidFormationIndex = 2;
    static constexpr float AnimationDuration = 0.2f;
    static constexpr float DiscViewPosY = -3;

    // Loads it when first asked for, and activates it.
    static Task<Ref<ClubBackgroundModule>> GetInstanceAsync();

    Task<> InitializeAsync() override;

    // The first is the DJ.
    const std::vector<Ref<ClubCharacter>>& Characters() const { return _characters; }
    std::vector<Ref<ClubItemObject>> Objects() const;
    // Throws for a spot that shows no picture.
    std::shared_ptr<Picture> GetCurrentSprite(int spotId) const;

    // Without cloth ids the main deck dances; without a club it is the player's own.
    Task<> SetAsync(std::optional<std::vector<int>> clothIds, std::optional<Shared::Objects::Club> club,
                    ClubCharacter::SDPose pose, bool isEnableEffect);
    void ApplyFormation(int index, float duration);
    Task<> FadeCharactersAsync(float alpha, float totalTime);
    // 1 is the full light. People stay a little brighter than the room.
    void SetBrightness(float brightness);

    // For each spot, the last request counts.
    Task<> AddAsync(int spotId, std::shared_ptr<Shared::Objects::ClubItem> item, bool isEnableEffect);
    void Remove(int spotId);
    void Remove(const ItemPredicate& predicate);

    void ToggleEffectAll(ItemPredicate predicate);
    void PlayEffectOneSpot(int spotId);

    // Hides the interface until the next tap. With a camera it also shows the lanes and every effect, as a live would.
    Task<> CheckClubAsync(Ref<Transform> camera = {});
    // A look down at the turntables.
    Task<> DiscViewOpenAsync(Ref<Transform> camera);
    Task<> DiscViewCloseAsync(Ref<Transform> camera);
    // Whether the stage and whether its lanes are shown. Gives how it was before.
    std::pair<bool, bool> SetActiveTemp(std::pair<bool, bool> isActive);

    // Shows in the image how a note falls with these settings.
    Task<> StartCheckLiveAsync(std::shared_ptr<const Option> option, Ref<TextureImage> targetImage);
    void EndCheckLive();

private:
    struct PlacedItem {
        int ItemId;
        ClubItemEffectType EffectType;

        bool operator==(const PlacedItem&) const = default;
    };

    Ref<SpotConfig> ConfigOf(int spotId) const;
    Ref<ClubItemObject> ObjectOn(int spotId) const;
    void Empty(int spotId);
    void ShowDiscs(bool isFromAbove);
    Task<> MoveCamera(Ref<Transform> camera, float y);
    // Where it stands or is on its way to.
    float HeightOf(Ref<Transform> camera) const;

    Wired<Node> _stage{this, "_stage"};
    Wired<ClubCharacter[]> _characters{this, "_characters"};
    Wired<SpotConfig[]> _configs{this, "_configs"};
    Wired<Formation[]> _formations{this, "_formations"};
    Wired<OrderSetting[]> _orderSettings{this, "_orderSettings"};
    Wired<Node> _liveViewObject{this, "_liveViewObject"};
    Wired<LiveLaneView> _laneView{this, "_laneView"};
    Wired<ClipPlayer> _discPoses{this, "_discPoses"};
    Wired<ClubCustomizeDisc> _leftDisc{this, "_leftDisc"};
    Wired<ClubCustomizeDisc> _rightDisc{this, "_rightDisc"};
    Wired<Camera> _previewCamera{this, "_previewCamera"};
    Wired<PreviewNoteManager> _previewNoteManager{this, "_previewNoteManager"};

    // By spot id.
    std::map<int, Ref<ClubItemObject>> _objects;
    std::map<int, PlacedItem> _setItems;
    std::map<int, int> _latestRequests;

    std::vector<Task<>> _formationMoves;
    float _brightness = 1;

    int _playingEffectSpotId = 0; // 0 unless one spot plays alone
    ItemPredicate _restorePredicate;

    bool _isDiscView = false;
    float _discViewDefaultCameraPosY = 0;
    Task<> _cameraMove;
    float _cameraMoveEnd = 0;
    int _latestPreview = 0;
};
