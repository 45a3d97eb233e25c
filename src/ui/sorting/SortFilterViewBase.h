#pragma once

#include "ui/sorting/CheckBoxPanel.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterControls.h"
#include "ui/sorting/SortFilterModel.h"
#include "ui/sorting/SortFilterRadioButton.h"

enum class CardParameterType;

// The controls for sorting and filtering a list: a radio button for each way to sort, a switch for the direction, and a
// panel for each group of filters. Each list has its own empty derived class. Layouts must give it style="sortFilter".
// It is registered like this:
//
//     REGISTER_COMPONENT(CardSortFilterView, SortFilterControls);
template <class TFilter, class TSort, class TModel> class SortFilterViewBase : public SortFilterControls {
public:
    // Call either Show() or Edit(), and only once. With Edit(), the changes by the player are applied to the model.
    // With Show(), the caller has to apply the settings that OnUpdateSetting() emits.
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
