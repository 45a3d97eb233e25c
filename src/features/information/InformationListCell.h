#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Button.h"
#include "framework/list/ListItemViewBase.h"
#include "shared/objects/Information.h"

class InformationTitleView;

// A notice in a list, which opens when it is tapped: its banner, its title, and whether it is still unread. Where there
// is only a banner, the layout leaves out the rest.
class InformationListCell : public ListItemViewBase<Shared::Objects::Information> {
public:
    void UpdateData(const Shared::Objects::Information& information) override;

    // When its notice has been opened, and is marked as read.
    Event<> OnRead;
    // When that notice leads to another screen.
    Event<> OnLoadScene;

protected:
    void OnWake() override;

private:
    Task<> ShowBannerAsync(std::string path);
    Task<> OpenAsync();

    Wired<Button> _button{this, "_button"};
    Wired<InformationTitleView> _titleView{this, "_titleView", Optional};
    Wired<Image> _banner{this, "_banner", Optional};
    Wired<Node> _newBadge{this, "_newBadge", Optional};
    Shared::Objects::Information _information;
};
