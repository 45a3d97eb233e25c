#pragma once

#include "ui/savedata/CheckableSaveData.h"
#include "ui/sorting/SortFilterPopup.h"

struct CardMaster;

// Stores which cards in the gallery's list have been tapped, and so are no longer marked as new.
struct GalleryCardsSaveData : CheckableSaveData<GalleryCardsSaveData> {
    std::vector<int> ValidIds() const override;
    static const RecordTable<GalleryCardsSaveData>& Describe();
};

struct GallerySortSaveData : SortFilterSaveData<GallerySortSaveData> {
    static const RecordTable<GallerySortSaveData>& Describe();
};

// All cards of the game. They can be sorted in a few ways, and filtered by the first three groups of CardFilterType.
class GalleryCardsModel : public SortFilterModel<const CardMaster*> {
public:
    GalleryCardsModel();

    CardParameterType SortType() const;
};

class GallerySortView : public SortFilterViewBase<CardFilterType, CardParameterType, const CardMaster*> {};

class GallerySortPopup : public SortFilterPopup<GallerySortView, const CardMaster*> {
    CommonTextType PopupTitle() const override { return CommonTextType::MemberSortFilter; }
};
