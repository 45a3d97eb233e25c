#pragma once

#include "engine/widgets/Toggle.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/QZVPopupContentBase.h"

class NotesDesignPreview;

// Which notes the game plays for the player. The switches act on AssistOption::Current at once.
class AssistOptionPopup : public QZVPopupContentBase {
public:
    // Done when it has opened.
    Task<> ShowAsync() override;

protected:
    void OnDestroy() override;

private:
    void BindSwitches();
    void BindPresets();
    void BindInfoButtons();
    void Render();

    Wired<NotesDesignPreview> _preview{this, "_preview"};
    // By the preset's id.
    Wired<Button[]> _presets{this, "_presets"};
    Wired<Toggle> _tap{this, "_tap"};
    Wired<Toggle> _scratch{this, "_scratch"};
    Wired<Toggle> _slider{this, "_slider"};
    // Without changes of speed, and with them.
    Wired<Toggle[]> _disableSoflanToggles{this, "_disableSoflanToggles"};
    Wired<Button[]> _infoButtons{this, "_infoButtons"};
    Setting<std::vector<std::string>> _infoTexts{this, "_infoTexts"};
    Orvel::AutoCancellationTokenSource _previewCanceller;
};
