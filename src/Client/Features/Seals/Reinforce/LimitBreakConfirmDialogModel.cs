/*
 * Supplies the template for opening the limit break confirmation dialog.
 */
using Tarvo.Presenter;

namespace Tarvo.Model;

public sealed class LimitBreakConfirmDialogModel : BaseModel
{
    public ObjectTemplate DialogPrefab { get; } = ObjectTemplate.Of<LimitBreakConfirmDialogPresenter>();
}
