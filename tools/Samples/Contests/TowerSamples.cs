/*
 * Registers samples of the tower list, a tower's floor and its missions. Build prepares the tower
 * model with each tower at level 14, selects the first code and places the presenter over a sky; a
 * Then step plays the transition or opens the missions.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

/// <summary>Towers with long names, half climbed.</summary>
sealed class TowerSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("towers", static () =>
        {
            // Assigned when the screen is built and read later in Then, so the null-forgiving
            // operator relies on that order.
            TowerButtonsPresenter? towers = null;
            return new ScreenSample(parent => towers = Build<TowerButtonsPresenter>(parent)) { Then = _ => towers!.AfterShowTransition() };
        });
        Samples.Add("tower-floor", static () => new ScreenSample(Floor));
        Samples.Add("tower-missions", static () => new ScreenSample(Floor) { Then = ScreenSample.Opens<TowerMissionRewardDialogModel>() });
    }

    static void Floor(SceneObject parent) => Build<TowerUIPresenter>(parent);

    static T Build<T>(SceneObject parent)
        where T : Component, new()
    {
        var (model, towers) = (Get<TowerSceneModel>(), Get<TowerMasterModel>().TowerMasers);
        Lengthen(towers[0], "Name");
        // Player levels go in first, then the masters, then the selection, all before the
        // presenter is created to read them.
        model.TowerModel.SetAtLogin([.. towers.Select(static tower => new TowerDTO(tower.Code) { CurrentLevel = 14 })]);
        model.TowerModel.SetMasters();
        model.SelectTower(TowerContent.CodeOf(1));
        parent.Put(View.TowerAir.Sky());
        return ObjectTemplate.Of<T>().Copy<T>(parent);
    }
}
