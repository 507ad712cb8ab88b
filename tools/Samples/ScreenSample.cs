using Mirel.Engine;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Server.State;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>A screen of the <see cref="SamplePlayer"/> under the header, and perhaps a dialog over it.</summary>
/// <param name="build">Puts the screen into the object it is given; without it there is a landscape.</param>
sealed class PlayerSample(Action<SceneObject>? build = null) : Component
{
    DialogManager _dialogManager = null!;

    /// <summary>Changes the player first.</summary>
    public Action<PlayerState>? Given { get; init; }

    /// <summary>What happens once the screen stands.</summary>
    public Func<DialogManager, Task>? Then { get; init; }

    /// <summary>A dialog over a landscape; its data is made when the player is there.</summary>
    public static void AddDialog<T>(string name, Func<DialogData> data, double moment = Samples.UsualMoment)
        where T : Component, new() =>
        Samples.Add(name, moment, () => new PlayerSample { Then = dialogs => dialogs.Show(data(), ObjectTemplate.Of<T>()) });

    /// <summary>Opens the dialog of a model, which is filled first.</summary>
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
        if (build is null)
            this.Put(Ui.Backdrop(Land.Meadow, 5));
        else
        {
            build(Object);
            ShareHeaderPresenter.Template.Copy(this);
        }
        GoOn().Forget();
    }

    async Task GoOn()
    {
        await Wait.Frames(3, Gone);
        if (Then is not null)
            await Then(_dialogManager);
    }
}
