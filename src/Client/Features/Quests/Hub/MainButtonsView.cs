using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Enum.Scene;
using Tarvo.Presenter;
using Tarvo.Presenter.QuestList;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;
using VisibleType = Tarvo.Presenter.CampaignBalloonPresenter.VisibleType;

namespace Tarvo.View.QuestList;

/// <summary>All ways to quests: what is on these days above, what is always there below, the story largest of all.</summary>
public sealed class MainButtonsView : BaseView
{
    readonly CustomButton _mainQuestButton = Ui.Primary("メインクエスト", Sign.Flag, 56);
    readonly CustomButton _materialQuestButton = Ui.Secondary("素材クエスト", Sign.Bag, 40);

    public MainButtonsView()
    {
        Place.Stretch();
        Way(_mainQuestButton, new(BadgeType.Quest_MainQuestSelectButton), KIND.Main, VisibleType.QuestListMain);
        Way(_materialQuestButton, new(BadgeType.Quest_SubButton), KIND.Element, null);
        Way(TowerButton, new(BadgeType.Tower_NotReceivedRewardForActiveAllTower), KIND.Tower, VisibleType.QuestListTower);
        Way(RecollectionButton, new(BadgeType.Quest_RecollectionQuestButton), KIND.Recollection, VisibleType.QuestListRecollection);
        Way(EXBossButton, new(BadgeType.Quest_EXBossQuestButton), KIND.EXBossQuest, null);
        Way(DamageRankingButton, new(BadgeType.DamageRanking_NotReceivedReward), KIND.DamageRanking, null);
        this.Put(
            PickUps.OnScreen(64, 140, 1792, 524, LayoutAlign.UpperCenter),
            _materialQuestButton.OnScreen(64, 716, 480, 300, LayoutAlign.LowerLeft),
            TowerButton.OnScreen(576, 716, 306, 138, LayoutAlign.LowerLeft),
            RecollectionButton.OnScreen(576, 878, 306, 138, LayoutAlign.LowerLeft),
            EXBossButton.OnScreen(914, 716, 306, 138, LayoutAlign.LowerLeft),
            DamageRankingButton.OnScreen(914, 878, 306, 138, LayoutAlign.LowerLeft),
            _mainQuestButton.OnScreen(1252, 716, 604, 300, LayoutAlign.LowerRight)
        );
    }

    public CustomButton TowerButton { get; } = Ui.Secondary("塔", Sign.Sort, 36);
    public CustomButton RecollectionButton { get; } = Ui.Secondary("回想", Sign.Clock, 36);
    public CustomButton EXBossButton { get; } = Ui.Secondary("EXボス", Sign.Sword, 36);
    public CustomButton DamageRankingButton { get; } = Ui.Secondary("ダメージ", Sign.Bolt, 36);
    public PickUpContentsView PickUps { get; } = new();
    public Observable<Unit> MainQuestButtonObservable => _mainQuestButton.Clicked;
    public Observable<Unit> MaterialQuestButtonObservable => _materialQuestButton.Clicked;

    static void Way(CustomButton button, BadgePresenter badge, QuestListBalloonKindEnum.KIND kind, VisibleType? campaigns)
    {
        var balloon = new QuestListBalloonPresenter(kind);
        balloon.Place.Pin(0, 1).At(-16, 44);
        button.Put(balloon);
        if (campaigns is { } type)
            button.Put(new CampaignBalloonPresenter(type).Placed(static p => p.Pin(.5f, 0).At(0, 4)));
        button.Marked(badge);
    }
}
