using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The question before a limit break.</summary>
public sealed class LimitBreakConfirmDialogModel : BaseModel
{
    public ObjectTemplate DialogPrefab { get; } = ObjectTemplate.Of<LimitBreakConfirmDialogPresenter>();
}
