using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A scrollable tower: floors on a foundation, a cursor, and the player's figure.</summary>
public sealed class TowerLevelListView : TowerPartView
{
    const float FoundationHeight = 240;
    const float SDMoveTime = .7f;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(0);
    readonly SceneObject _effectRoot = Ui.Layer("Effect");
    readonly SceneObject _sdRoot = new("Climber");
    readonly Sticker _selectLevelCursorRoot = new("tower cursor", DrawCursor);
    ObjectTemplate? _tempLoadFoundationAsset;

    public TowerLevelListView(SceneObject figure)
    {
        (_infiniteScroll.ScrollItemOffset, _infiniteScroll.ContentMargin) = (Vector2.Zero, new(0, FoundationHeight));
        _infiniteScroll.Place.Stretch();
        _infiniteScroll.Object.GetInChildren<ScrollBar>()!.Object.Active = false;
        // The root is at the ceiling of its floor, and the figure on the balcony below.
        figure.Place.At(0, 30 - TowerLevelListChildView.Height);
        _sdRoot.Put(figure).Place.Sized(0, 0);
        _selectLevelCursorRoot.Sized(TowerLevelListChildView.Width + 8, TowerLevelListChildView.Height);
        foreach (var part in (SceneObject[])[_selectLevelCursorRoot, _sdRoot])
        {
            part.Place.AnchorMin = part.Place.AnchorMax = new(.5f, 0);
            Content.Put(part);
        }
        var haze = new Sticker("tower haze", DrawHaze, 0) { TakesHits = false };
        (haze.Place.AnchorMin, haze.Place.AnchorMax, haze.Place.Pivot) = (new(0, 1), new(1, 1), new(0, 1));
        (haze.Place.SizeDelta, haze.Place.AnchoredPosition) = (new(TowerLevelDetailView.Width + 32, 190), Vector2.Zero);
        this.Put(_effectRoot, _infiniteScroll, haze).Place.Stretch(0, 0, TowerLevelDetailView.Width + 32, 0);
    }

    SceneObject Content => _infiniteScroll.ScrollContent!;

    /// <summary>Creates enough cells to fill the list, behind the cursor and the figure.</summary>
    public void CreateItems(Action<TowerLevelListChildPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<TowerLevelListChildPresenter>(), cell =>
        {
            setUp(cell.Get<TowerLevelListChildPresenter>()!);
            _selectLevelCursorRoot.Object.SetLast();
            _sdRoot.SetLast();
        });

    /// <param name="data">The highest floor first.</param>
    public void UpdateItemData(IReadOnlyList<TowerListChildData> data) => _infiniteScroll.UpdateItemData(data);

    public void MoveAt(int index) => _infiniteScroll.MoveCenterAt(index);

    public void SetSelectCursorPosition(int level) =>
        _selectLevelCursorRoot.Place.At(0, CeilingOf(level) - TowerLevelListChildView.Height / 2);

    public void SetSDRootPosition(int level) => _sdRoot.Place.At(0, CeilingOf(level));

    /// <summary>Lets the figure climb to a floor.</summary>
    public async Task MoveSDRootPosition(int toLevel)
    {
        var (from, to) = (_sdRoot.Place.AnchoredPosition.Y, CeilingOf(toLevel));
        await Tweens.To(() => from, y => _sdRoot.Place.At(0, y), to, SDMoveTime).Ease(Ease.OutCubic).With(this);
    }

    public async Task LoadFoundationAsset(string assetName) => _tempLoadFoundationAsset = await FindTemplate(assetName);

    /// <summary>Puts the loaded foundation under the tower, or a plain one.</summary>
    public void SetFirstLevelObject()
    {
        var foundation = _tempLoadFoundationAsset is { } template
            ? vInstantiate(template, Content)
            : new Sticker("tower foundation", static (c, r) => Towers.Foundation(c, r, ArtSubject.Of("night")), 0)
                .Sized(Towers.FoundationWidth, FoundationHeight)
                .Object;
        foundation.SetParent(Content);
        foundation.Place.Pin(.5f, 0).At(0, 0);
        foundation.SetFirst();
        _tempLoadFoundationAsset = null;
    }

    /// <summary>Shows the tower's own effect, which drifts through the air behind it.</summary>
    public async Task SetTowerLoopBG(string assetName)
    {
        _effectRoot.DestroyAllChildren();
        if (await FindTemplate(assetName) is { } template)
            vInstantiate(template, _effectRoot);
    }

    float CeilingOf(int level) => _infiniteScroll.GetContentSize(level).Y;

    /// <summary>Fades the floors out under the header, whose text would be hard to read over their numbers.</summary>
    static void DrawHaze(SKCanvas c, SKRect r) =>
        c.DrawRect(r, Ink.Down(r, Palette.Night, Palette.Night.Fade(.88f), Palette.Night.Fade(0)));

    static void DrawCursor(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r, 26), Ink.Line(SKColors.White, 14));
        c.DrawPath(Shape.Round(r, 26), Ink.Line(Palette.Coral, 7));
        c.Sticker(Shape.Svg("M-10-26L20 0L-10 26Z").At(r.Right, r.MidY), Ink.Fill(Palette.Coral), 5, 3);
    }
}
