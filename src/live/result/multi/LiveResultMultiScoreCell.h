#pragma once

#include "engine/text/Label.h"
#include "shared/streaminghub/MultiLiveRecords.h"

class CardIcon;
class ClearRankIcon;
class DifficultyLabel;
class DifficultyMedleyLabel;
class ScoreText;
struct ChartMaster;

// The column of one member in the table that compares the scores of a room.
class LiveResultMultiScoreCell : public Component {
public:
    void SetUser(const Shared::Objects::RoomUser& user, Color color);
    void SetDifficulty(const std::vector<const ChartMaster*>& charts);
    void SetScore(const Shared::Services::ScoreData& score, Shared::Objects::ClearRank clearRank, ScoreViewType type);
    void ShowLivePassObjects();

private:
    Wired<Graphic> _userNamePlate{this, "_userNamePlate"};
    Wired<Label> _userName{this, "_userName"};
    Wired<Node> _you{this, "_you"};
    Wired<CardIcon> _card{this, "_card"};
    Wired<DifficultyLabel> _difficulty{this, "_difficulty"};
    Wired<DifficultyMedleyLabel> _difficultyMedley{this, "_difficultyMedley"};
    Wired<ScoreText> _score{this, "_score"};
    Wired<Label[]> _evaluations{this, "_evaluations"}; // indexed by Evaluation
    Wired<Label> _maxCombo{this, "_maxCombo"};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<Node[]> _livePassObjects{this, "_livePassObjects"};
};
