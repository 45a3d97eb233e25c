#pragma once

#include "engine/graphics/TextureImage.h"
#include "framework/appbase/FadeModuleBase.h"
#include "ui/pools/RingBuffer.h"

class MultiConnectionHolderModule;
class StampSelectModule;

// Sends the stamps that the player picks in a room, and shows those that arrive from all members. The screens of a room
// share this module.
class StampModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    // Where the button that opens the stamp picker is: at the side, or in the corner in which other screens have their
    // menu.
    enum class ButtonPlace { Side, Corner };

    // `areas` says where on the screen each member's stamps appear, in the order of the room's members. When a later
    // screen calls this again, only the areas are replaced: the button stays where it is.
    Task<> InitializeAsync(Ref<MultiConnectionHolderModule> holder, std::vector<Ref<Rect>> areas,
                           ButtonPlace buttonPlace = ButtonPlace::Side);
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

    // Static, because it must go on if the module is closed while the picker is still loading. In that case, it unloads
    // the picker.
    static Task<> LoadPickerAsync(Ref<StampModule> module, Ref<MultiConnectionHolderModule> holder,
                                  ButtonPlace buttonPlace);
    void Connect(Ref<StampSelectModule> picker, Ref<MultiConnectionHolderModule> holder);
    void ShowStamp(int memberIndex, int stampId);

    Wired<TextureImage> _stampViewBase{this, "_stampViewBase"};
    std::optional<RingBuffer<TextureImage>> _stampViews;
    Ref<StampSelectModule> _stampSelect;
    Task<> _loading;
    std::vector<Ref<Rect>> _displayAreas;
    bool _isClose = false;
};
