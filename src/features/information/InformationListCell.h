#pragma once

#include "engine/graphics/Image.h"
#include "engine/widgets/Button.h"
#include "framework/list/ListItemViewBase.h"
#include "shared/objects/Information.h"

class InformationTitleView;

// A notice in a list: its banner, its title, and a mark while it is unread. A tap opens the notice or follows its link.
// Some layouts have only the banner.
class InformationListCell : public ListItemViewBase<Shared::Objects::Information> {
public:
    void UpdateData(const Shared::Objects::Information& information) override;

    // Raised when the player has tapped the notice, which marks it as read.
    Event<> OnRead;
    // Raised when the notice, or a link in it, opens another screen.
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
