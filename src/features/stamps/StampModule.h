#pragma once

#include "engine/graphics/TextureImage.h"
#include "framework/appbase/FadeModuleBase.h"
#include "ui/pools/RingBuffer.h"

class MultiConnectionHolderModule;
class StampSelectModule;

// Shared by the screens of a room: sends the stamps that the player picks, and shows those that arrive.
class StampModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // Where the picker's button stands: at the side, or in the corner where other screens have their menu.
    enum class ButtonPlace { Side, Corner };

    // One area for each member, in the room's order. A later screen's call only brings its areas.
    Task<> InitializeAsync(Ref<MultiConnectionHolderModule> holder, std::vector<Ref<Rect>> areas,
                           ButtonPlace buttonPlace = ButtonPlace::Side);
    // Those that the members' own widgets cover.
    static std::vector<Ref<Rect>> AreasOf(const auto& memberViews)
    {
        std::vector<Ref<Rect>> areas;
        for (const auto& view : memberViews)
            areas.push_back(view->GetRect());
        return areas;
    }
    Task<> CloseAsync() override;

private:
    static constexpr int MostStampsShown = 8;

    // Static, since it must outlive the module to put away a picker that comes too late.
    static Task<> LoadPickerAsync(Ref<StampModule> module, Ref<MultiConnectionHolderModule> holder);
    void Connect(Ref<StampSelectModule> picker, Ref<MultiConnectionHolderModule> holder);
    void ShowStamp(int memberIndex, int stampId);

    Wired<TextureImage> _stampViewBase{this, "_stampViewBase"};
    std::optional<RingBuffer<TextureImage>> _stampViews;
    Ref<StampSelectModule> _stampSelect;
    Task<> _loading;
    std::vector<Ref<Rect>> _displayAreas;
    ButtonPlace _buttonPlace = ButtonPlace::Side;
    bool _isClose = false;
};
