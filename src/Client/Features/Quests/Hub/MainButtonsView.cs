/*
 * Builds the hub's screen: featured contents above, and below them a row with material quests,
 * permanent contents and the story. Illustrate gives the two large buttons a picture and a name,
 * and Way gives five buttons their balloons and badge. DamageRankingView brings its own balloon
 * and badge, so it doesn't go through Way. The taps of the large buttons leave as observables,
 * while the other parts are public so that MainButtonsPresenter can hand them to their presenters.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;
using VisibleType = Tarvo.Presenter.CampaignBalloonPresenter.VisibleType;

namespace Tarvo.View.QuestList;

/// <summary>The buttons to all quests: current events above, permanent quests below, with the story as the largest.</summary>
public sealed class MainButtonsView : BaseView
{
    /// <summary>
    /// Has an empty text because Illustrate adds the name as a label of its own, in the size given
    /// there.
    /// </summary>
    readonly CustomButton _mainQuestButton = Ui.Primary("");
    readonly CustomButton _materialQuestButton = Ui.Secondary("");

    public MainButtonsView()
    {
        Place.Stretch();
        // The picture window made by Illustrate blocks no hits, so a tap on the figures still
        // reaches the button.
        Illustrate(
            _mainQuestButton,
            "メインクエスト",
            54,
            Ui.Backdrop("shore pier lighthouse", 3, .8f, .8f),
            Ui.Figure(Cast.Haruno with { Pose = Pose.Win }, 190).Placed(static p => p.At(-90, -130)),
            Ui.Figure(Cast.Pukuri, 80).Placed(static p => p.At(40, -66))
        );
        Illustrate(
            _materialQuestButton,
            "素材クエスト",
            44,
            Ui.Backdrop("terraces"),
            Ui.Row(Ui.Item(Good.Bookmark, 92), Ui.Item(Good.Glue, 92), Ui.Item(Good.Ink, 92)).Gap(8).Placed(static p => p.Stretch())
        );
        Way(_mainQuestButton, BadgeType.Quest_MainQuestSelectButton, KIND.Main, VisibleType.QuestListMain);
        Way(_materialQuestButton, BadgeType.Quest_SubButton, KIND.Element, null);
        Way(TowerButton, BadgeType.Tower_NotReceivedRewardForActiveAllTower, KIND.Tower, VisibleType.QuestListTower);
        Way(RecollectionButton, BadgeType.Quest_RecollectionQuestButton, KIND.Recollection, VisibleType.QuestListRecollection);
        Way(EXBossButton, BadgeType.Quest_EXBossQuestButton, KIND.EXBossQuest, null);
        // Three buttons of 258 and two gaps of 32 make 838, which just fits the 840 of the
        // contents column. In height, 132, the gap of 32 and the 136 of DamageRanking make the 300
        // of the row.
        foreach (var button in new[] { TowerButton, RecollectionButton, EXBossButton })
            button.Wide(258).High(132);
        var contents = Ui.Column(Ui.Row(TowerButton, RecollectionButton, EXBossButton).Gap(32), DamageRanking.High(136).FillAcross())
            .Gap(32);
        // The widths use up the row: 372 + 840 + 516 and two gaps of 32 make 1792. Whoever widens
        // one column has to narrow another.
        this.Put(
            PickUps.OnScreen(64, 168, 1792, 520, LayoutAlign.UpperCenter),
            Ui.Row(_materialQuestButton.Wide(372).FillAcross(), contents.Wide(840), _mainQuestButton.Wide(516).FillAcross())
                .Gap(32)
                .OnScreen(64, 732, 1792, 300, LayoutAlign.LowerCenter)
        );
    }

    /// <summary>
    /// These properties are set before the constructor body runs, which is why it can already lay
    /// them out.
    /// </summary>
    public CustomButton TowerButton { get; } = Ui.Secondary("塔", Sign.Tower, 36);
    public CustomButton RecollectionButton { get; } = Ui.Secondary("回想", Sign.Clock, 36);
    public CustomButton EXBossButton { get; } = Ui.Secondary("EXボス", Sign.Sword, 36);
    public DamageRankingView DamageRanking { get; } = new();
    public PickUpContentsView PickUps { get; } = new();
    public Observable<Unit> MainQuestButtonObservable => _mainQuestButton.Clicked;
    public Observable<Unit> MaterialQuestButtonObservable => _materialQuestButton.Clicked;

    /// <summary>Shows where a large button leads, above its name.</summary>
    static void Illustrate(CustomButton button, string name, float size, params ReadOnlySpan<SceneObject> picture) =>
        button.Put(
            Ui.Window(24, picture).With(new CanvasGroup { BlocksHits = false }).Placed(static p => p.Stretch(22, 120, 22, 22)),
            Ui.Text(Type.Title with { Size = size }, name).Placed(static p => p.Stretch(24, 34, 24, 190))
        );

    static void Way(CustomButton button, BadgeType badge, KIND kind, VisibleType? campaigns)
    {
        // Each button gets this balloon and a badge. The campaign balloon comes only with a type;
        // null, as for material quests and EX bosses, leaves it out.
        button.Put(new QuestListBalloonPresenter(kind).Placed(static p => p.Pin(0, 1).At(-24, 60)));
        if (campaigns is { } type)
            button.Put(new CampaignBalloonPresenter(type).Placed(static p => p.Pin(.5f, 0).At(0, 16)));
        button.Marked(new BadgePresenter(badge));
    }
}
