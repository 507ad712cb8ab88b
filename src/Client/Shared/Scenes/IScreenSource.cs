namespace Tarvo.Shared;

/// <summary>
/// Says what a feature's screens are made of: one class in the feature's own folder, found by itself, with a line such as
/// <c>catalog.Screen(SceneCodes.Shop, ObjectTemplate.Of&lt;ScenePresenter&gt;("Shop"));</c>
/// </summary>
public interface IScreenSource
{
    void AddScreens(ScreenCatalog catalog);
}
