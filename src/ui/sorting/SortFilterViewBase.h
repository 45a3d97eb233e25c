#pragma once

#include "ui/sorting/CheckBoxPanel.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterControls.h"
#include "ui/sorting/SortFilterModel.h"
#include "ui/sorting/SortFilterRadioButton.h"

enum class CardParameterType;

// The controls to sort and filter a list: a radio button for each way to sort it, a switch for the direction, and a
// panel for each group of filters. Each list derives an empty class from this one, registers it with the base
// SortFilterControls, and gives it the style `sortFilter`.
template <class TFilter, class TSort, class TModel> class SortFilterViewBase : public SortFilterControls {
public:
    // Call either Show() or Edit(), and only once. Edit() passes the player's edits to the model. After Show(), the
    // caller has to do that, with the settings that OnUpdateSetting() emits.
    void Show(std::shared_ptr<SortFilterModel<TModel>> model)
    {
        if (HasSortArea())
            CreateSortButtons(*model);
        if (HasFilterArea() && model->HasFilter())
            CreateFilterButtons(*model);
        Begin(std::move(model));
    }

    void Edit(std::shared_ptr<SortFilterModel<TModel>> model)
    {
        Show(std::move(model));
        ApplyEdits();
    }

private:
    void CreateSortButtons(const SortFilterModel<TModel>& model)
    {
        for (const SortItem<TModel>& item : model.AllSortItems()) {
            const Ref<SortFilterRadioButton> button = AddSortButton(item.Name, item.DisplayName);
            if constexpr (std::is_same_v<TSort, CardParameterType>)
                button->ShowParameterIcon(item.Name);
        }
    }

    void CreateFilterButtons(const SortFilterModel<TModel>& model)
    {
        const std::vector<TFilter> types = Orvel::Helpers::EnumHelper::GetValues<TFilter>();
        for (int group = 0; group < std::min(std::ssize(types), std::ssize(model.AllFilterItems())); ++group) {
            AddFilterPanel()->Show(types[group], model.AllFilterItems()[group],
                                   !model.HasNotAllFilterIndexes().contains(group));
        }
    }
};
