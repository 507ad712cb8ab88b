namespace Tarvo.Shared;

/// <summary>
/// Registers a feature's screens. Each feature has one such class in its own folder, which is found automatically, with lines such as
/// <c>catalog.Screen(SceneCodes.Shop, ObjectTemplate.Of&lt;ScenePresenter&gt;("Shop"));</c>
/// </summary>
public interface IScreenSource
{
    void AddScreens(ScreenCatalog catalog);
}
