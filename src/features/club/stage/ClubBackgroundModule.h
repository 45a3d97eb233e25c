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

// The club's stage, with its dancers and items. All screens share one stage until the program ends, and it stays as the
// last screen has left it. The stage is not part of any canvas, so a screen that shows it needs a camera of its own:
// <Camera layout="ClubCamera"/>.
class ClubBackgroundModule : public ModuleBase {
public:
    using ItemPredicate = std::function<bool(const ClubItemObject&)>;

    // How the items of one spot are shown. If DefaultSprite is set, Renderer shows a picture: that of the item or,
    // while the spot is empty, DefaultSprite. Otherwise, an object is made from the item's template.
    struct SpotConfig : Component {
        Setting<int> SpotId{this, "SpotId"};
        Wired<Sprite> Renderer{this, "Renderer", Optional};
        Setting<std::shared_ptr<Picture>> DefaultSprite{this, "DefaultSprite"};
        // Shown while the spot is empty.
        Wired<Node> DefaultObject{this, "DefaultObject", Optional};
    };

    struct Formation : Component {
        Setting<std::vector<Vector3>> Positions{this, "Positions"};
    };

    // Gives several graphics the same sorting order, which is a value from the tables.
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

    // Returns the stage that all screens share, and activates it. The first call loads it.
    static Task<Ref<ClubBackgroundModule>> GetInstanceAsync();

    Task<> InitializeAsync() override;

    // The dancers on the stage. The first one is the DJ.
    const std::vector<Ref<ClubCharacter>>& Characters() const { return _characters; }
    std::vector<Ref<ClubItemObject>> Objects() const;
    // Returns the picture that the spot shows now, for example a record. Throws if the spot shows its items as objects
    // and not as pictures, see SpotConfig.
    std::shared_ptr<Picture> GetCurrentSprite(int spotId) const;

    // Shows these dancers and this club. Without cloth ids, the main members of the player's main deck dance. Without a
    // club, the player's own is shown.
    Task<> SetAsync(std::optional<std::vector<int>> clothIds, std::optional<Shared::Objects::Club> club,
                    ClubCharacter::SDPose pose, bool isEnableEffect);
    void ApplyFormation(int index, float duration);
    Task<> FadeCharactersAsync(float alpha, float totalTime);
    // Sets how bright the stage is; 1 is full light. The dancers stay a little brighter than the rest of the stage.
    void SetBrightness(float brightness);

    // Loads an item and places it on the spot. If AddAsync() or Remove() is called for this spot while the item is
    // loading, only the last call counts.
    Task<> AddAsync(int spotId, std::shared_ptr<Shared::Objects::ClubItem> item, bool isEnableEffect);
    void Remove(int spotId);
    void Remove(const ItemPredicate& predicate);

    void ToggleEffectAll(ItemPredicate predicate);
    void PlayEffectOneSpot(int spotId);

    // Hides the interface until the next tap. If `camera`, the camera of the current screen, is given, the club is
    // shown as in a live: with its lanes, and with all effects playing.
    Task<> CheckClubAsync(Ref<Transform> camera = {});
    // Opens and closes a view of the turntables from above.
    Task<> DiscViewOpenAsync(Ref<Transform> camera);
    Task<> DiscViewCloseAsync(Ref<Transform> camera);
    // Shows or hides the stage (first) and its lanes (second). Returns the former state, which can be passed to this
    // function to restore it.
    std::pair<bool, bool> SetActiveTemp(std::pair<bool, bool> isActive);

    // Shows a preview in the image: notes that fall as they would in a live with these options.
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
    // Returns the camera's height. While the camera is moving, this is the height that it will reach.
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

    // The keys of the next three maps are spot ids.
    std::map<int, Ref<ClubItemObject>> _objects;
    std::map<int, PlacedItem> _setItems;
    std::map<int, int> _latestRequests;

    std::vector<Task<>> _formationMoves;
    float _brightness = 1;

    int _playingEffectSpotId = 0; // the only spot whose effect plays; 0 if effects are not limited to one spot
    ItemPredicate _restorePredicate;

    bool _isDiscView = false;
    float _discViewDefaultCameraPosY = 0;
    Task<> _cameraMove;
    float _cameraMoveEnd = 0;
    int _latestPreview = 0;
};
