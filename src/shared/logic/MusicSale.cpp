#include "shared/logic/MusicSale.h"

#include "master/music/MusicMaster.h"

bool Shared::Logic::IsOnSale(const MusicMaster* music)
{
    return MusicCategoryExtensions::CanPurchase(music->Category) && music->IsValidTerm() && !music->IsLesson()
           && !music->IsHidden && !music->HasUnlockInfo();
}

bool Shared::Logic::CanBeGiven(const MusicMaster* music)
{
    return IsOnSale(music) && MusicCategoryExtensions::CanPresent(music->Category);
}
