using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Model.Master;
using Tarvo.Presenter.MainQuest;
using Tarvo.View.MainQuest;

namespace Tarvo.Shared;

/// <summary>
/// Lays out a chapter's map from its quests: a road through the land, a stop for each quest, and a cloud over areas that the player has to
/// unlock. Long chapters get a longer road. Other kinds of maps create their own view from <see cref="Ground"/> and their own presenter
/// from <see cref="PutOn"/>.
/// </summary>
public sealed class QuestMapLayout
{
    const float PageWidth = 1720;
    const int StepsPerBend = 16;

    /// <summary>The size of the player's figure, with what it holds.</summary>
    const float FigureWidth = 130;
    const float FigureHeight = 165;

    /// <summary>The bends of the road on one screen; x to the right, y down.</summary>
    internal static readonly SKPoint[] Bends =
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

    /// <summary>Free places between the bends of a chapter's road, for objects beside it.</summary>
    static readonly SKPoint[] _extraPlaces = [new(1030, 400), new(1240, 290)];
    static readonly SKPoint[] _signPlaces = [new(655, 800), new(1640, 740), new(180, 600)];
    static readonly SKPoint[] _effectPlaces = [new(740, 230), new(330, 290), new(1400, 230)];

    /// <summary>
    /// The areas behind the header, the buttons below its right end, those to other chapters, the star box and the continue button.
    /// </summary>
    static readonly SKRect[] _clearings =
    [
        new(0, 0, 1920, 110),
        new(1620, 110, 1920, 260),
        new(1750, 260, 1920, 420),
        new(0, 510, 112, 610),
        new(1808, 510, 1920, 610),
        new(0, 890, 800, 1140),
        new(1420, 890, 1920, 1140),
    ];

    readonly QuestMasterModel _masters = Stage.Current.Shared.Get<QuestMasterModel>();
    readonly string _groupCode;
    readonly QuestMaster[] _quests;

    /// <summary>Quests beside the road.</summary>
    readonly QuestMaster[] _extras;
    readonly QuestMapContentsMaster[] _contents;
    readonly QuestMapEffectMaster[] _effects;
    readonly SKPoint[] _road;

    /// <summary>The areas of the signs, effects and rewards.</summary>
    readonly SKRect[] _things;

    /// <param name="bends">The bends of a different road; null for that of a chapter.</param>
    public QuestMapLayout(string groupCode, Land land, SKPoint[]? bends = null)
    {
        bends ??= Bends;
        _groupCode = groupCode;
        QuestMaster[] placed =
        [
            .. _masters
                .GetQuestMastersByGroupCode(groupCode)
                .Where(static quest => quest.MapObjectName.Length > 0)
                .DistinctBy(static quest => quest.MapObjectName),
        ];
        _extras = [.. placed.Where(static quest => quest.IsEX).Take(_extraPlaces.Length)];
        _quests = [.. placed.Except(_extras)];
        _contents =
        [
            .. (_masters.GetQuestMapContentMastersByQuestGroupCode(groupCode) ?? [])
                .Where(static row => row.MapObjectName.Length > 0)
                .DistinctBy(static row => row.MapObjectName),
        ];
        _effects =
        [
            .. _masters
                .GetQuestMapEffectMastersByGroupCode(groupCode)
                .Where(static row => row.MapObjectName.Length > 0)
                .DistinctBy(static row => row.MapObjectName),
        ];
        var pages = Math.Max(1, (_quests.Length + bends.Length - 1) / bends.Length);
        _road = [.. Enumerable.Range(0, pages).SelectMany(page => bends.Select(p => new SKPoint(p.X + page * PageWidth, p.Y)))];
        (QuestMaster Quest, SKPoint At)[] stops = [.. _quests.Concat(_extras).Zip(Places())];
        _things =
        [
            .. _contents
                .Select(static (_, index) => Beside(_signPlaces, index))
                .Select(static at => SKRect.Create(at.X - 130, at.Y - 70, 260, 130)),
            // Including the number below it.
            .. _effects
                .Select(static (_, index) => Beside(_effectPlaces, index))
                .Select(static at => SKRect.Create(at.X - 64, at.Y - 64, 128, 160)),
            .. stops
                .Where(stop => ShowsReward(stop.Quest))
                .Select(static stop => SKRect.Create(stop.At.X + (stop.Quest.IsBoss ? 78 : 58), stop.At.Y - 26, 84, 84)),
        ];
        var bosses = stops
            .Where(static stop => stop.Quest.IsBoss)
            .Select(static stop => SKRect.Create(stop.At.X - 90, stop.At.Y - 170, 180, 170));
        var clouds = stops
            .Where(static stop => stop.Quest.ReleaseConditionCodes.Count > 0)
            .Select(static stop => SKRect.Create(stop.At.X - 150, stop.At.Y - 105, 300, 210));
        Ground = new(land, ArtSubject.Of(groupCode).Seed % 1000, [new(-60, 850), .. _road], 1920 + (pages - 1) * PageWidth)
        {
            Sights = [.. stops.Select(static stop => (new Land(stop.Quest.BgAssetName), stop.At))],
            Clearings = [.. _clearings, .. _things, .. bosses, .. clouds],
        };
    }

    public MapGround Ground { get; }

    /// <summary>Creates the map of a story chapter.</summary>
    public static SceneObject Make(string groupCode, Land land)
    {
        var layout = new QuestMapLayout(groupCode, land);
        var view = new MapView(layout.Ground);
        return new MapPresenter(view, layout.PutOn(view)).Object;
    }

    public MapParts PutOn(MapView view)
    {
        QuestMaster[] quests = [.. _quests, .. _extras];
        var places = Places();
        MapContentPresenter[] contents =
        [
            .. _contents.Select(static row => new MapContentPresenter(row.MapObjectName, (QuestMapContentsMaster.KIND)row.Kind)),
        ];
        MapEffectPresenter[] effects = [.. _effects.Select(row => new MapEffectPresenter(row.MapObjectName, IsForAWhile(row)))];
        MapIconPresenter[] icons =
        [
            .. quests
                .Zip(places)
                .Select(p => new MapIconPresenter(
                    p.First.MapObjectName,
                    p.First.IsBoss,
                    type: p.First.IsEX ? 1 : 0,
                    figurePlace: FigurePlaceAt(p.Second, p.First.IsBoss, places)
                )),
        ];
        QuestMapAreaPresenter[] areas =
        [
            .. icons.Zip(quests).Where(static p => p.Second.ReleaseConditionCodes.Count > 0).Select(p => AreaOver(p.First, p.Second)),
        ];

        foreach (var (index, effect) in effects.Index())
            view.Add(effect.Object, Beside(_effectPlaces, index));
        foreach (var (index, content) in contents.Index())
            view.Add(content.Object, Beside(_signPlaces, index));

        // Add distant objects first, so that nearer ones cover them.
        foreach (var (part, at) in icons.Select(static icon => icon.Object).Zip(places).OrderBy(static p => p.Second.Y))
            view.Add(part, at);
        foreach (var area in areas)
            view.Add(area.Object, places[Array.IndexOf(icons, area.MapIconPresenters[0])]);
        return new()
        {
            Icons = icons,
            Areas = areas,
            Contents = contents,
            Effects = effects,
        };
    }

    /// <summary>Returns the place where the player's figure hides the least of other stops, their objects and the controls.</summary>
    int FigurePlaceAt(SKPoint stop, bool isBoss, SKPoint[] stops)
    {
        // The map scrolls until the stop is in the middle of the screen, if possible.
        var moved = Math.Clamp(stop.X - 1920 / 2, 0, Ground.Width - 1920);
        SKRect[] others =
        [
            .. stops.Where(other => other != stop).Select(static other => SKRect.Create(other.X - 60, other.Y - 60, 120, 146)),
            .. _things,
            .. _clearings.Select(clearing => SKRect.Create(clearing.Location + new SKPoint(moved, 0), clearing.Size)),
            // To the left of the road is the edge of the screen, or the description of an event.
            SKRect.Create(_road[0].X - 90, Screen.ReferenceHeight),
        ];
        // A boss is on its stop and faces left.
        int[] free = isBoss ? [1, 0] : [0, 1, 2];
        return free.MinBy(Hidden);

        float Hidden(int place)
        {
            var feet = MapIconView.FigurePlaces[place];
            var figure = SKRect.Create(stop.X + feet.X - FigureWidth / 2, stop.Y - feet.Y - FigureHeight, FigureWidth, FigureHeight);
            return others.Select(other => SKRect.Intersect(figure, other)).Sum(static both => both.Width * both.Height);
        }
    }

    /// <summary>Whether the map shows the quest's reward. On a chapter's road, only the quest's dialog does.</summary>
    bool ShowsReward(QuestMaster quest) =>
        quest.IsEX
        || _masters.GetQuestCategoryMasterByGroupCode(_groupCode)?.Category is QuestEnum.CATEGORY.CampaignMap or QuestEnum.CATEGORY.Event;

    SKPoint[] Places() => [.. PlacesOn(_road, _quests.Length), .. _extraPlaces.Take(_extras.Length)];

    /// <summary>Returns points at equal distances along the road, from its first bend to its last.</summary>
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

    /// <summary>Interpolates the road smoothly through its bends, as the land is painted.</summary>
    static SKPoint Between(SKPoint[] road, int i, float t)
    {
        Vector2 At(int index) => new(road[Math.Clamp(index, 0, road.Length - 1)].X, road[Math.Clamp(index, 0, road.Length - 1)].Y);
        var (a, b) = (At(i), At(i + 1));
        var (near, far) = (a + (b - At(i - 1)) / 6, b - (At(i + 2) - a) / 6);
        var u = 1 - t;
        var at = u * u * u * a + 3 * u * u * t * near + 3 * u * t * t * far + t * t * t * b;
        return new(at.X, at.Y);
    }

    /// <summary>If nothing is used up, the area needs no confirmation and opens by itself.</summary>
    QuestMapAreaPresenter AreaOver(MapIconPresenter icon, QuestMaster quest) =>
        new([icon])
        {
            IsCheckConditionOnEnterMap = _masters
                .GetQuestReleaseConditionMastersByCodes(quest.ReleaseConditionCodes)
                .All(static condition => condition.Kind == (int)QuestReleaseConditionMaster.CONDITION_KIND.NoItemConsumption),
            // Only some chapters and events have a figure of their own for this.
            IsPlaySDMotionOnReleased =
                _masters.GetQuestGroupMaster(_groupCode)?.HaveCampaignSD == true
                || _masters.GetQuestCategoryMasterByGroupCode(_groupCode)?.Category == QuestEnum.CATEGORY.Event,
        };

    bool IsForAWhile(QuestMapEffectMaster effect) =>
        effect.ConditionCodes.Any(code =>
            (QuestMapEffectConditionMaster.CONDITION_KIND?)_masters.GetQuestMapEffectConditionMaster(code)?.Kind
                is QuestMapEffectConditionMaster.CONDITION_KIND.APPEAR_TIME
                    or QuestMapEffectConditionMaster.CONDITION_KIND.DISAPPEAR_TIME
        );

    /// <summary>If there are more objects than places, the rest form a second row.</summary>
    static SKPoint Beside(SKPoint[] places, int index) => places[index % places.Length] + new SKPoint(0, index / places.Length * -110);
}
