using Mirel.MVRP.Model;
using Tarvo.Presenter;
using Tarvo.Server.State;

namespace Tarvo.Kit;

/// <summary>A screen of the <see cref="SamplePlayer"/> under the header, and perhaps a dialog over it.</summary>
/// <param name="build">Puts the screen into the object it is given.</param>
sealed class ScreenSample(Action<SceneObject> build) : Component
{
    DialogManager _dialogManager = null!;

    /// <summary>Changes the player first.</summary>
    public Action<PlayerState>? Given { get; init; }

    /// <summary>Called once the screen is open.</summary>
    public Func<DialogManager, Task>? Then { get; init; }

    /// <summary>Opens the dialog of a model after filling the model.</summary>
    public static Func<DialogManager, Task> Opens<T>(Action<T>? fill = null)
        where T : DialogModel =>
        dialogs =>
        {
            fill?.Invoke(SamplePlayer.Get<T>());
            return dialogs.Show(SamplePlayer.Get<T>());
        };

    [Inject]
    public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

    protected override void OnCreated()
    {
        Place.Stretch();
        SamplePlayer.Enter(Given);
        build(Object);
        ShareHeaderPresenter.Template.Copy(this);
        GoOn().Forget();
    }

    async Task GoOn()
    {
        await Wait.Frames(3, Gone);
        if (Then is not null)
            await Then(_dialogManager);
    }
}
