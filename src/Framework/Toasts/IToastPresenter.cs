using Mirel.MVRP.Model;

namespace Mirel.MVRP.Interface;

public interface IToastPresenter
{
    /// <summary>Plays the notice, then calls back with the index and removes its own object.</summary>
    void Initialize(ToastModel toastModel, int index, Action<int> callback);
}
