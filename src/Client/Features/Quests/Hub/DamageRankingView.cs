/*
 * Lays out a row with the challenge picture and the button to the previous result. The challenge
 * is built hidden and only CreateButton shows it, while Initialize switches only the result
 * button, so either can be seen without the other. DamageRankingPresenter calls both and listens
 * to the two observables.
 */
using Tarvo.Presenter;
using Tarvo.Shared;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.View.QuestList;

/// <summary>A picture of this week's opponent, and beside it the button to last week's result.</summary>
public sealed class DamageRankingView : BaseView
{
    readonly CoveringPicture _picture = new();
    readonly Label _title = Ui.Text(Type.OnPicture, align: TextAlign.MiddleLeft);
    readonly CustomButton _button;
    readonly SceneObject _challenge;
    readonly CustomButton _previousButton = Ui.Quiet("前回の結果", size: 30);

    public DamageRankingView()
    {
        var words = Ui.Column(Ui.Text(Type.Screen with { Size = 38 }, "ダメチャレ").FillAcross(), _title.FillAcross()).Gap(0);
        // The picture has a border of its own, which the window cuts off.
        _picture.Place.Stretch(-28, -8, -28, -8);
        words.Place.Stretch(32, 12, 180, 12);
        var window = Ui.Window(30, _picture, words).Placed(static p => p.Stretch());
        _button = Ui.Touchable(window, CustomButton.SE_TYPE.DECIDE);
        // The transparent image takes no hits and is only the common parent of window, balloon and
        // badge, so hiding _challenge hides all three. The balloon is beside the window, not in
        // it, because the window cuts off what crosses its border.
        var challenge = new Image { Color = SkiaSharp.SKColors.Transparent, TakesHits = false }
            .Put(window, new QuestListBalloonPresenter(KIND.DamageRanking).Placed(static p => p.Pin(0, 1).At(200, 6)))
            .Marked(new BadgePresenter(BadgePresenter.BadgeType.DamageRanking_NotReceivedReward));
        _challenge = challenge.Grow().FillAcross().Hidden();
        this.Put(Ui.Row(_challenge, _previousButton.Wide(264).FillAcross()).Gap(24).Placed(static p => p.Stretch()));
    }

    public Observable<Unit> DamageRankingButtonObservable => _button.Clicked;
    public Observable<Unit> PreviousDamageRankingResultButtonObservable => _previousButton.Clicked;

    public void Initialize(bool isActivePreviousRankingResult) => _previousButton.Object.Active = isActivePreviousRankingResult;

    public void CreateButton(string assetName, string title)
    {
        (_challenge.Active, _title.Text) = (true, title);
        // Not awaited: the title is there at once and the picture follows when its template has
        // loaded. If that fails, the button stays usable without a picture.
        _picture.Show(assetName).Forget();
    }
}
