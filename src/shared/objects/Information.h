#pragma once

#include "core/Record.h"

// A row of the help and topic lists, which unfolds to a text and perhaps a picture.
class ICommonExpandableListCellData {
public:
    virtual ~ICommonExpandableListCellData() = default;

    virtual std::string GetTitle() const = 0;
    virtual std::string GetContent() const = 0;
    // Empty when there is no picture.
    virtual std::string GetImageUrl() const = 0;
};

namespace Shared::Objects {

enum class InformationCategory { Information, Campaign, Gacha, Bug, Maintenance, Important, Contents, Event };
const EnumTable& DescribeEnum(InformationCategory);

// A notice to the players.
struct Information : ICommonExpandableListCellData {
    std::int64_t Id = 0;
    InformationCategory Category{};
    std::string Title;
    std::string BannerUrl;
    std::string CustomHref; // when set, runs instead of opening the notice
    Date StartDate;
    std::string Content;
    std::string ContentImageUrl;
    int TargetMasterId = 0; // the gacha or event that a notice of these categories is about
    bool IsTopic = false;

    std::string GetTitle() const override { return Title; }
    std::string GetContent() const override { return Content; }
    std::string GetImageUrl() const override { return ContentImageUrl; }

    static const RecordTable<Information>& Describe();
};

// A question of the help, with its answer.
struct FAQ : ICommonExpandableListCellData {
    int Id = 0;
    Date UpdateDate;
    std::string Category;
    std::string QuestionTitle;
    std::string Question;
    std::string AnswerTitle;
    std::string Answer;
    bool IsImportant = false;
    int RecentAccessCount = 0;

    std::string GetTitle() const override { return QuestionTitle; }
    std::string GetContent() const override { return Answer; }
    std::string GetImageUrl() const override { return {}; }

    static const RecordTable<FAQ>& Describe();
};

} // namespace Shared::Objects

namespace Shared::Services {

// What the support screen shows.
struct SupportData {
    std::vector<Objects::Information> Topics;
    std::vector<Objects::FAQ> FAQs;

    static const RecordTable<SupportData>& Describe();
};

} // namespace Shared::Services
