using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>Tabs over a list, on a dark band along the left edge.</summary>
public sealed class ChapterListView : BaseView
{
    const float Width = 616;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(0);
    readonly HorizontalGroup _tabs = Ui.Row().Gap(24);

    public ChapterListView()
    {
        (Place.AnchorMin, Place.AnchorMax, Place.Pivot) = (new(0, 0), new(0, 1), new(0, .5f));
        (Place.SizeDelta, Place.AnchoredPosition) = (new(Width, 0), Vector2.Zero);
        _infiniteScroll.Place.Stretch(16, 24, 24, 228);
        var band = new Sticker("ex-boss-band", DrawBand, 0) { TakesHits = true }.Placed(static p => p.Stretch());
        this.Put(band, _tabs.With(CategoryToggleGroup).Spot(32, 140, Width - 64, 76), _infiniteScroll);
    }

    public ToggleGroup CategoryToggleGroup { get; } = new();

    public InfiniteScroll GetInfiniteScroll() => _infiniteScroll;

    public EXBossQuestCategoryTabPresenter CreateCategoryToggle() =>
        ObjectTemplate.Of<EXBossQuestCategoryTabPresenter>().Copy<EXBossQuestCategoryTabPresenter>(_tabs.Object);

    /// <summary>Fades out towards the header, whose title may be wider than the band.</summary>
    static void DrawBand(SKCanvas c, SKRect r) =>
        c.DrawRect(r, Ink.Down(r with { Top = r.Top + 76, Bottom = r.Top + 140 }, Palette.Night.Fade(0), Palette.Night.Fade(.55f)));

    /// <summary>Creates enough cells to fill the list, and the buttons that they share.</summary>
    public void CreateListItems(Action<ChapterItemPresenter> setUp)
    {
        _infiniteScroll.Fill(ObjectTemplate.Of<ChapterItemPresenter>(), cell => setUp(cell.Get<ChapterItemPresenter>()!));
        _infiniteScroll.SetSubObject(ObjectTemplate.Of<DifficultyButtonPresenter>(), 5);
    }

    /// <param name="data">Null redraws the cells with their current data.</param>
    public void UpdateItemData(ChapterItemView.ChapterItemData[]? data, int selectIndex)
    {
        _infiniteScroll.SetSelectedIndex(selectIndex);
        if (data is null)
            _infiniteScroll.UpdateScroll();
        else
            _infiniteScroll.UpdateItemData(data);
    }

    public void MoveAt(int index) => _infiniteScroll.MoveAt(index);
}
