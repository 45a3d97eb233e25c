#pragma once

#include "app/header/StandardSceneBase.h"
#include "framework/scene/SceneManager.h"

class CharacterBackgroundView;
class CharacterNameView;
class Live2DCharacter;
class UnitListView;
struct CharacterMaster;

namespace Engine {
class Row;
}

// Shows the members of one band side by side. A tap on a member makes them speak. Holding a member, or tapping the
// plate below, opens that member's CharacterTopPresenter.
class CharacterSelectPresenter : public StandardSceneBase {
public:
    struct Context {
        int ImageIndex = 1; // the selected tab, restored when the player comes back to this screen
    };

    using StandardSceneBase::InitializeAsync;

    static Orvel::Scene::ModuleInitializer With(Context context);

    // Does not wait for the members, who are loaded and shown later.
    Task<> InitializeAsync(std::shared_ptr<Context> context);

private:
    Task<> ShowUnitAsync(int imageIndex);
    Task<> RemoveModelsAsync();
    Task<> CreateModelAsync(std::size_t slot, const CharacterMaster* member);
    Task<> RevealAsync(std::size_t slot, const CharacterMaster* member);
    Task<> OpenTopAsync(const CharacterMaster* member);

    Wired<CharacterBackgroundView> _backgroundView{this, "_backgroundView"};
    Wired<Live2DCharacter[]> _characters{this, "_characters"};
    Wired<CharacterNameView[]> _nameViews{this, "_nameViews"};
    Wired<UnitListView> _unitListView{this, "_unitListView"};
    Wired<Row> _horizontalLayoutGroup{this, "_horizontalLayoutGroup"};
};
