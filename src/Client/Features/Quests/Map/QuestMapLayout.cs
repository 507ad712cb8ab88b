using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter.MainQuest;
using Tarvo.View.MainQuest;

namespace Tarvo.Shared;

/// <summary>
/// Lays out the map of a chapter from its quests: a road through the land, a stop for each of them, a cloud over places that the player
/// has to open. Long chapters get a longer road. A map of another kind makes its own view from <see cref="Ground"/> and its own presenter
/// from <see cref="PutOn"/>.
/// </summary>
public sealed class QuestMapLayout
{
    const float PageWidth = 1720;
    const int StepsPerBend = 16;

    /// <summary>The bends of the road on one screen; x to the right, y down.</summary>
    static readonly SKPoint[] _bends =
    [
        new(210, 790),
        new(430, 670),
        new(330, 510),
        new(560, 400),
        new(800, 484),
        new(860, 660),
        new(1080, 786),
        new(1330, 700),
        new(1290, 530),
        new(1440, 410),
        new(1640, 478),
    ];

    readonly QuestMasterModel _masters = Stage.Current.Shared.Get<QuestMasterModel>();
    readonly string _groupCode;
    readonly QuestMaster[] _quests;
    readonly SKPoint[] _road;

    /// <param name="bends">A road of another course than a chapter's.</param>
    public QuestMapLayout(string groupCode, Land land, SKPoint[]? bends = null)
    {
        bends ??= _bends;
        _groupCode = groupCode;
        _quests =
        [
            .. _masters
                .GetQuestMastersByGroupCode(groupCode)
                .Where(static quest => quest.MapObjectName.Length > 0)
                .DistinctBy(static quest => quest.MapObjectName),
        ];
        var pages = Math.Max(1, (_quests.Length + bends.Length - 1) / bends.Length);
        _road = [.. Enumerable.Range(0, pages).SelectMany(page => bends.Select(p => new SKPoint(p.X + page * PageWidth, p.Y)))];
        Ground = new(land, ArtSubject.Of(groupCode).Seed % 1000, [new(-60, 850), .. _road], 1920 + (pages - 1) * PageWidth)
        {
            Sights = [.. _quests.Select(static quest => new Land(quest.BgAssetName)).Zip(PlacesOn(_road, _quests.Length))],
        };
    }

    public MapGround Ground { get; }

    /// <summary>The map of a chapter of the story.</summary>
    public static SceneObject Make(string groupCode, Land land)
    {
        var layout = new QuestMapLayout(groupCode, land);
        var view = new MapView(layout.Ground);
        return new MapPresenter(view, layout.PutOn(view)).Object;
    }

    public MapParts PutOn(MapView view)
    {
        var places = PlacesOn(_road, _quests.Length);
        MapIconPresenter[] icons = [.. _quests.Select(static quest => new MapIconPresenter(quest.MapObjectName, quest.IsBoss))];
        QuestMapAreaPresenter[] areas =
        [
            .. icons.Where((_, i) => _quests[i].ReleaseConditionCodes.Count > 0).Select(static icon => new QuestMapAreaPresenter([icon])),
        ];
        var (contents, contentPlaces) = ContentsOf(_masters.GetQuestMapContentMastersByQuestGroupCode(_groupCode) ?? [], _road);
        var (effects, effectPlaces) = EffectsOf(_masters.GetQuestMapEffectMastersByGroupCode(_groupCode), _road);

        // What is nearer covers what is further away.
        foreach (var (part, at) in icons.Select(static icon => icon.Object).Zip(places).OrderBy(static p => p.Second.Y))
            view.Add(part, at);
        foreach (var area in areas)
            view.Add(area.Object, places[Array.IndexOf(icons, area.MapIconPresenters[0])]);
        foreach (var (part, at) in contents.Select(static c => c.Object).Zip(contentPlaces))
            view.Add(part, at);
        foreach (var (part, at) in effects.Select(static e => e.Object).Zip(effectPlaces))
            view.Add(part, at);
        return new()
        {
            Icons = icons,
            Areas = areas,
            Contents = contents,
            Effects = effects,
        };
    }

    /// <summary>Equal steps along the road, from its first bend to its last.</summary>
    static SKPoint[] PlacesOn(SKPoint[] road, int count)
    {
        using var way = new SKPathBuilder();
        way.MoveTo(road[0]);
        for (var i = 0; i + 1 < road.Length; i++)
        for (var step = 1; step <= StepsPerBend; step++)
            way.LineTo(Between(road, i, (float)step / StepsPerBend));
        using var path = way.Detach();
        using var walk = new SKPathMeasure(path);
        return count == 1
            ? [walk.GetPosition(walk.Length / 2)]
            : [.. Enumerable.Range(0, count).Select(i => walk.GetPosition(walk.Length * i / (count - 1)))];
    }

    /// <summary>The road goes through its bends without a corner, as the land is painted.</summary>
    static SKPoint Between(SKPoint[] road, int i, float t)
    {
        Vector2 At(int index) => new(road[Math.Clamp(index, 0, road.Length - 1)].X, road[Math.Clamp(index, 0, road.Length - 1)].Y);
        var (a, b) = (At(i), At(i + 1));
        var (near, far) = (a + (b - At(i - 1)) / 6, b - (At(i + 2) - a) / 6);
        var u = 1 - t;
        var at = u * u * u * a + 3 * u * u * t * near + 3 * u * t * t * far + t * t * t * b;
        return new(at.X, at.Y);
    }

    /// <summary>Buildings stand in the bends' hollows, away from the road.</summary>
    static (List<MapContentPresenter>, SKPoint[]) ContentsOf(IReadOnlyList<QuestMapContentsMaster> rows, SKPoint[] road)
    {
        QuestMapContentsMaster[] signs = [.. rows.Where(static r => r.MapObjectName.Length > 0).DistinctBy(static r => r.MapObjectName)];
        return (
            [.. signs.Select(static row => new MapContentPresenter(row.MapObjectName, (QuestMapContentsMaster.KIND)row.Kind))],
            [.. signs.Select((_, i) => Beside(road, i, .3f))]
        );
    }

    static (List<MapEffectPresenter>, SKPoint[]) EffectsOf(IReadOnlyList<QuestMapEffectMaster> rows, SKPoint[] road)
    {
        QuestMapEffectMaster[] effects = [.. rows.Where(static r => r.MapObjectName.Length > 0).DistinctBy(static r => r.MapObjectName)];
        return (
            [.. effects.Select(static row => new MapEffectPresenter(row.MapObjectName))],
            [.. effects.Select((_, i) => Beside(road, i, .7f))]
        );
    }

    static SKPoint Beside(SKPoint[] road, int index, float depth)
    {
        var (from, to) = (road[(index * 3 + 1) % road.Length], road[(index * 3 + 4) % road.Length]);
        var middle = Vector2.Lerp(new(from.X, from.Y), new(to.X, to.Y), depth);
        return new(middle.X, Math.Clamp(middle.Y > 600 ? middle.Y - 150 : middle.Y + 150, 260, 820));
    }
}
