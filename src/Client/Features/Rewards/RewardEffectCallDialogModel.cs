using Mirel.MVRP.Model;
using SkiaSharp;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>
/// The rewards to present next. The caller sets the server's answer and shows this model's dialog, which closes when the player has seen
/// everything.
/// </summary>
public sealed class RewardEffectCallDialogModel : DialogModel
{
    /// <summary>The origin of the rewards. Leaves out those that the screen there shows itself.</summary>
    public enum Kind
    {
        Default = 0,
        Battle = 1,
        BattleSkip = 2,
        Journey = 3,
    }

    const string _defaultRewardItemListDialogTitle = "獲得報酬";
    const string _defaultRewardItemListDialogMessage = "";
    const string _defaultTitleRewardDialogTitle = "称号を手に入れた！";
    const string _defaultTitleRewardDialogMessage = "ホームの左上のアイコンから、つけられます。";

    IReadOnlyList<RewardItem2DTO>? _iconResult;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<RewardEffectCallDialogPresenter>();

    public RewardResponseBaseDTO Result { get; private set; } = new();

    /// <summary>Whether some rewards were held back because the stamina would exceed its maximum.</summary>
    public bool IsOverStamina { get; private set; }

    /// <summary>Whether some presents stayed in their box.</summary>
    public bool IsOverItem { get; private set; }
    public string RewardItemListDialogTitle { get; private set; } = _defaultRewardItemListDialogTitle;
    public string RewardItemListDialogMessage { get; private set; } = _defaultRewardItemListDialogMessage;
    public string TitleRewardDialogTitle { get; private set; } = _defaultTitleRewardDialogTitle;
    public string TitleRewardDialogMessage { get; private set; } = _defaultTitleRewardDialogMessage;
    public Kind ResultKind { get; set; }

    /// <summary>Kinds of items whose amounts a campaign has raised, and the colour to mark them.</summary>
    public IReadOnlySet<int>? CampaignTargetItemKindSet { get; set; }
    public SKColorF CampaignColor { get; set; }
    public bool IsHideStaminaIcon { get; set; }

    public Kind[] NonExchangeKinds => [Kind.Battle, Kind.BattleSkip, Kind.Journey];
    public Kind[] NonRankUoKinds => [Kind.Battle, Kind.Journey];
    public Kind[] NonResultListKinds => [Kind.Battle];
    public bool IsNonExchangeKind => NonExchangeKinds.Contains(ResultKind);
    public bool IsNonRankUpKind => NonRankUoKinds.Contains(ResultKind);
    public bool IsNonResultListKind => NonResultListKinds.Contains(ResultKind);

    /// <summary>The icons of all rewards.</summary>
    public IReadOnlyList<RewardItem2DTO> IconResult =>
        _iconResult ??= (ResultKind, Result) switch
        {
            (Kind.Battle or Kind.BattleSkip, BattleFinishDTO.BattleUpdatePlayerDTOs battle) => Brought(
                battle.QuestResults,
                battle.PerkPointExchangeResult
            ),
            (Kind.Journey, JourneyCompleteDTO journey) => Brought(journey.QuestResults, journey.PerkPointExchangeResult),
            _ => Result.IconResult,
        };

    static IReadOnlyList<RewardItem2DTO> Brought(IReadOnlyList<QuestResultDTO> quests, IReadOnlyList<RewardItem2DTO> exchanged) =>
        [.. quests.SelectMany(static quest => quest.Drops), .. exchanged];

    /// <summary>Empty texts are replaced by the default ones.</summary>
    public void SetRewardData(
        RewardResponseBaseDTO result,
        bool isOverStamina = false,
        bool isOverItem = false,
        string rewardItemListDialogTitle = "",
        string rewardItemListDialogMessage = "",
        string titleRewardDialogTitle = "",
        string titleRewardDialogMessage = "",
        Kind kind = Kind.Default
    )
    {
        _iconResult = null;
        (Result, IsOverStamina, IsOverItem, ResultKind) = (result, isOverStamina, isOverItem, kind);
        RewardItemListDialogTitle = Or(rewardItemListDialogTitle, _defaultRewardItemListDialogTitle);
        RewardItemListDialogMessage = Or(rewardItemListDialogMessage, _defaultRewardItemListDialogMessage);
        TitleRewardDialogTitle = Or(titleRewardDialogTitle, _defaultTitleRewardDialogTitle);
        TitleRewardDialogMessage = Or(titleRewardDialogMessage, _defaultTitleRewardDialogMessage);
    }

    /// <param name="note">A text to add to the list's message.</param>
    public RewardItemListDialogData MakeList(string note = "") =>
        new()
        {
            RewardItems = IconResult,
            RewardPlayer = Result.RewardPlayer ?? new(),
            RewardGem = Result.RewardGem ?? new(),
            IconFrames = Result.IconFrames,
            Stories = Result.Stories,
            Stamps = Result.Stamps,
            HomeBackgrounds = Result.HomeBackgrounds,
            ProfileBackgrounds = Result.ProfileBackgrounds,
            Logos = Result.Logos,
            TitleText = RewardItemListDialogTitle,
            MessageText = RewardItemListDialogMessage + note,
            CampaignTargetItemKindSet = CampaignTargetItemKindSet,
            CampaignColor = CampaignColor,
            IsHideStaminaIcon = IsHideStaminaIcon,
        };

    /// <summary>Called after the presentation by callers that have set a campaign.</summary>
    public void ResetData() => (CampaignTargetItemKindSet, IsHideStaminaIcon) = (null, false);

    static string Or(string? text, string otherwise) => string.IsNullOrEmpty(text) ? otherwise : text;
}
