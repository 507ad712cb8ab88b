using SkiaSharp;
using Tarvo.Model.Master;
using Tarvo.Presenter.MainQuest;

namespace Tarvo.Shared;

/// <summary>Floating rocks in an arc, the boss's in the middle. Each has a chain to the box, locked until its quest is won.</summary>
public static class ExBossMapLayout
{
    const float IconScale = 1.25f;

    static readonly SKPoint _box = new(1240, 850);

    /// <summary>Creates the map of a chapter, whose stages all use the same places.</summary>
    public static SceneObject Make(string groupCode)
    {
        var all = Stage
            .Current.Shared.Get<QuestMasterModel>()
            .GetQuestMastersByGroupCode(groupCode)
            .DistinctBy(static quest => quest.MapObjectName)
            .ToList();
        var quests = all.FindAll(static quest => !quest.IsBoss);
        quests.InsertRange((quests.Count + 1) / 2, all.Where(static quest => quest.IsBoss));
        SKPoint[] places = [.. quests.Select((_, i) => OnArc(i, quests.Count))];
        // The boss looks left, so the player's figure is on that side.
        MapIconPresenter[] icons =
        [
            .. quests.Select(static quest => new MapIconPresenter(quest.MapObjectName, quest.IsBoss, figurePlace: quest.IsBoss ? 1 : 0)),
        ];
        MapRoadPresenter[] roads = [.. quests.Select(static quest => new MapRoadPresenter(quest.MapObjectName))];

        var view = new View.EXBossQuest.MapView(places, quests.FindIndex(static quest => quest.IsBoss), _box);
        foreach (var (index, at) in places.Index())
        {
            view.Add(roads[index].Object, View.EXBossQuest.MapView.ChainMiddle(at, _box));
            view.Add(icons[index].Object, at);
            icons[index].Object.Parent!.Place.LocalScale = roads[index].Object.Parent!.Place.LocalScale = new(IconScale, IconScale, 1);
        }
        return new Presenter.EXBossQuest.MapPresenter(view, new() { Icons = icons, Roads = roads }).Object;
    }

    static SKPoint OnArc(int index, int count)
    {
        var angle = float.DegreesToRadians(count == 1 ? 0 : -62 + 124f * index / (count - 1));
        return new(_box.X + 470 * MathF.Sin(angle), _box.Y - 20 - 470 * MathF.Cos(angle));
    }
}
