using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Widgets;

/// <summary>Widgets in a scene with everything that they need. Their pictures are painted on demand.</summary>
public abstract class WidgetTest : GameTest
{
    readonly SceneObject _place = new("Widgets");

    protected WidgetTest()
    {
        AddressableLoader.I = PaintedAssets.Shared;
        SceneSkeleton.BuildEmpty(Game.Stage.Scenes.Active);
        Screen.Put(_place);
        Game.Step();
    }

    protected T Get<T>()
        where T : class => Game.Stage.Shared.Get<T>();

    /// <summary>Puts a copy of the widget's template on the screen.</summary>
    protected T Make<T>()
        where T : Component, new()
    {
        var widget = ObjectTemplate.Of<T>().Copy<T>(_place);
        Game.Step();
        return widget;
    }

    protected Tarvo.Shared.DialogManager Dialogs => Game.Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!;

    /// <summary>Fills one master table.</summary>
    protected void Table<TModel, TRow>(params TRow[] rows)
        where TModel : MasterModel
        where TRow : class => Get<TModel>().MastersSetup<TRow>(rows);

    /// <summary>Replaces a dialog that another feature builds, and keeps the data that it is opened with.</summary>
    protected sealed class Opened : Component, Mirel.Interface.IDialogPresenter
    {
        public static Mirel.MVRP.Data.DialogData? Data { get; set; }

        public void Initialize(Mirel.MVRP.Data.DialogData? targetData) => Data = targetData;

        public Task<Mirel.MVRP.Data.DialogData.ButtonMode> WaitButton() =>
            new TaskCompletionSource<Mirel.MVRP.Data.DialogData.ButtonMode>().Task.WaitAsync(Gone);

        public void ShowAnimation() { }

        public Task HideAnimation() => Task.CompletedTask;

        public void OnShowOverredLayer() { }

        public void OnHideOverredLayer() { }
    }
}
