#pragma once

#include "engine/widgets/Toggle.h"
#include "framework/AutoCancellationTokenSource.h"
#include "framework/appbase/QZVPopupContentBase.h"

class NotesDesignPreview;

// Lets the player choose assists, such as notes that the game plays by itself. The switches change
// AssistOption::Current() at once. These changes are stored when the player applies them, and otherwise dropped when
// the popup closes.
class AssistOptionPopup : public QZVPopupContentBase {
public:
    // Completes when the popup has opened.
    Task<> ShowAsync() override;

protected:
    void OnDestroy() override;

private:
    void BindSwitches();
    void BindPresets();
    void BindInfoButtons();
    void Render();

    Wired<NotesDesignPreview> _preview{this, "_preview"};
    // Indexed by the id of the preset.
    Wired<Button[]> _presets{this, "_presets"};
    Wired<Toggle> _tap{this, "_tap"};
    Wired<Toggle> _scratch{this, "_scratch"};
    Wired<Toggle> _slider{this, "_slider"};
    // The first toggle makes lives ignore the chart's changes of scroll speed. The second toggle keeps these changes.
    Wired<Toggle[]> _disableSoflanToggles{this, "_disableSoflanToggles"};
    Wired<Button[]> _infoButtons{this, "_infoButtons"};
    Setting<std::vector<std::string>> _infoTexts{this, "_infoTexts"};
    Orvel::AutoCancellationTokenSource _previewCanceller;
};
