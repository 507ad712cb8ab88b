using Mirel.MVRP.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A dialog that is opened with one type of data. It throws on any other data, and doesn't open.</summary>
public abstract class BaseDialogPresenter<TView, TData> : BaseDialogPresenter<TView>
    where TView : DialogView
    where TData : DialogData
{
    TData? _opened;

    protected BaseDialogPresenter() { }

    /// <summary>For a view whose constructor takes arguments.</summary>
    protected BaseDialogPresenter(TView view)
        : base(view) { }

    /// <summary>The data that the dialog was opened with.</summary>
    protected TData _data => _opened ?? throw new InvalidOperationException($"{GetType().Name} hasn't been opened yet.");

    public sealed override void Initialize(DialogData? data)
    {
        _opened =
            data as TData
            ?? throw new ArgumentException($"{GetType().Name} needs {typeof(TData).Name}, not {data?.GetType().Name ?? "nothing"}.");
        Initialize(_opened);
    }

    /// <summary>Fills the view.</summary>
    protected abstract void Initialize(TData data);
}
