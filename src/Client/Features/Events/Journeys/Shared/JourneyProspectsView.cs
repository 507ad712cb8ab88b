/*
 * Shows bonus units in a plain row and possible finds in a recycling list that scrolls sideways.
 * The presenter calls AddBonusUnit once per unit, and ShowRewards with the complete list of finds.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>Two cards side by side: the bonus units, and the finds.</summary>
public sealed class JourneyProspectsView : BaseView
{
    readonly HorizontalGroup _bonusUnits = Ui.Row();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20, horizontal: true);

    public JourneyProspectsView()
    {
        (_infiniteScroll.ScrollItemOffset, _infiniteScroll.ContentMargin) = (new(12, 4), new(12, 0));
        var rewards = _infiniteScroll.Placed(static p => p.Stretch(208, 26, 20, 26));
        // The first card ends at 560 and the second begins at 592, which leaves 32 between them;
        // the second stretches over the remaining width.
        this.Put(
            Ui.Card(Heading("得意なユニット（大成功しやすい）"), _bonusUnits.Spot(20, 66, 520, 120)).Spot(0, 0, 560, 204),
            Ui.Card(Ui.Text(Type.Caption, "見つかるかも\nしれないもの").Spot(20, 0, 180, 204), rewards)
                .Placed(static p => p.Stretch(left: 592))
        );
    }

    public void ShowRewards(IReadOnlyList<JourneyFind> finds)
    {
        // The list gets its cell template first, then the data that its cells show.
        _infiniteScroll.Fill(ObjectTemplate.Of<JourneyDetailRewardIconPresenter>());
        _infiniteScroll.UpdateItemData(finds);
    }

    public async Task AddBonusUnit(string faceName, bool isOwned, bool isUsed)
    {
        var face = new JourneyUnitFaceView().Sized(108, 108);
        // Added before the picture loads, so faces keep the order of the calls whichever picture
        // arrives first. If loading fails, the empty face stays.
        _bonusUnits.Put(face);
        if (await LoadTextureAsset(faceName) is { } picture && !IsGone)
            face.Show(picture, isOwned, isUsed);
    }

    static Label Heading(string text) => Ui.Text(Type.Caption, text, TextAlign.MiddleLeft).Spot(28, 12, 500, 40);
}
