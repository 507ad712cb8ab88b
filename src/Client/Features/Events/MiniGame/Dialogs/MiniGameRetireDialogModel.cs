using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>Lets the play screen close the question when the time is up.</summary>
public sealed class MiniGameRetireDialogModel : DialogModel
{
    readonly Signal _hide = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<Presenter.MiniGameRetireDialogPresenter>();

    public Observable<Unit> HideObservable => _hide;

    public void Hide() => _hide.Send();
}
