using Mirel.MVRP.Interface;
using Mirel.MVRP.Model;
using Tarvo.View.Toast;

namespace Tarvo.Presenter.Toast;

/// <summary>One line, shown for a moment.</summary>
public sealed class SingleTextInformationPresenter : Component, IToastPresenter
{
    readonly SingleTextInformationView _view = new();

    public SingleTextInformationPresenter() => _view.Object.Add(this);

    public void Initialize(ToastModel toastModel, int index, Action<int> onDisableAction) =>
        _view.Initialize(toastModel.FadeInTime, toastModel.DisplayTime, toastModel.FadeOutTime, toastModel.Description, () =>
        {
            onDisableAction(index);
            Object.Destroy();
        });
}
