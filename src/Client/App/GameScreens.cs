/*
 * Register has the screen sources, found by their type, add their plans to a catalog, and Open
 * turns the rows of the screen table into scene groups and loadable scenes. The filled catalog
 * must be shared on the stage before Open reads it. Open appends to the groups, so a second run
 * would list the scenes twice.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>Gathers the screens of all features.</summary>
static class GameScreens
{
    public static void Register(ScreenCatalog catalog)
    {
        foreach (var type in TypeFinder.Implementing<IScreenSource>())
            ((IScreenSource)Activator.CreateInstance(type, nonPublic: true)!).AddScreens(catalog);
    }

    /// <summary>Registers all screens with the running stage: their groups, titles and scenes.</summary>
    public static void Open(Stage stage)
    {
        var (catalog, setting) = (stage.Shared.Get<ScreenCatalog>(), stage.Shared.Get<SceneSetting>());
        foreach (var (code, group, title) in ScreenTable.Rows)
        {
            // A code without a plan still gets its scene, only with empty prefab lists.
            var plan = catalog.PlanOf(code) ?? new ScreenPlan(code, []);
            // The first row that names a group creates it; later rows join it.
            if (setting.SceneGroups.Find(g => g.GroupName == group) is not { } scenes)
                setting.SceneGroups.Add(scenes = new SceneGroup(group));
            scenes.Scenes.Add(
                new ScenePrefabs
                {
                    Code = code.ToString(),
                    SceneName = title,
                    BGPrefabs = [.. plan.Backgrounds],
                    WorldPrefabs = [.. plan.WorldThings],
                    UIPrefabs = [.. plan.UserInterface],
                }
            );
            stage.Scenes.Register(code.ToString(), SceneSkeleton.Build);
        }
        stage.Scenes.Register(Mirel.MVRP.SceneLoadingManager.LOADING_SCENE_NAME, LoadingScene.Build);
    }
}
