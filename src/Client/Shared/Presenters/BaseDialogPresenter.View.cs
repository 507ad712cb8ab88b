using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A dialog that is opened without data, or gets it from a model.</summary>
public abstract class BaseDialogPresenter<TView> : BaseDialogPresenter
    where TView : DialogView
{
    protected readonly TView _view;

    protected BaseDialogPresenter()
        : this(Activator.CreateInstance<TView>()) { }

    /// <summary>For a view whose constructor takes arguments.</summary>
    protected BaseDialogPresenter(TView view)
        : base(view) => _view = view;
}
