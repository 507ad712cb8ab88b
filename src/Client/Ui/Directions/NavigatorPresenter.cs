/*
 * Connects the guide's view with the comments in the master data. Initialize finds the guide for
 * the model's kind, loads its comments, shows one and then creates the figure. The view's timer,
 * the model's command and a tap all end in SetComment, the tap by way of the model.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets a screen's guide comment from time to time, and whenever the player taps on it.</summary>
public sealed class NavigatorPresenter : BasePresenter
{
    [Inject]
    readonly NavigatorModel _model;

    [Inject]
    readonly NavigatorMasterModel _navigatorMasterModel;

    readonly NavigatorView _view = new();
    /// <summary>
    /// Empty until Initialize has found a guide; until then SetComment does nothing.
    /// </summary>
    IReadOnlyList<NavigatorCommentMaster> _commentMasters = [];

    public NavigatorPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _model.InitializeCommand.Subscribe(_ => Initialize()).AddTo(this);
        _model.UpdateCommentCommand.Subscribe(_ => SetComment()).AddTo(this);
        _view.UpdateCommentCommand.Subscribe(_ => SetComment()).AddTo(this);
        _view
            .OnPointerUpAsObservable.Subscribe(_ =>
            {
                _view.PlayTap();
                _model.UpdateComment();
            })
            .AddTo(this);
        // The screen may have sent its command before this presenter existed.
        if (_model.Kind != default)
            Initialize();
    }

    void Initialize()
    {
        // The first guide of the kind is used. If there is none, the previous comments and figure
        // stay as they are.
        if (_navigatorMasterModel.GetSceneNavigatorMasters(_model.Kind)?.FirstOrDefault() is not { } navigator)
            return;
        _commentMasters = _navigatorMasterModel.GetNavigatorCommentMasters(navigator.Code) ?? [];
        SetComment();
        // A figure from the model is created at once. Otherwise one is loaded by name in the
        // background: the code "abc" asks for "abc_Control".
        if (_model.Sd is { } sd)
            _view.CreateSD(sd);
        else
            _view.CreateSD(navigator.Code + "_Control").Forget();
    }

    void SetComment()
    {
        // The upper bound of Next is exclusive, so three comments give an index from 0 to 2. The
        // same comment can come twice in a row.
        if (_commentMasters.Count > 0)
            _view.SetComment(_commentMasters[Stage.Current.Random.Next(_commentMasters.Count)].Comment);
    }
}
