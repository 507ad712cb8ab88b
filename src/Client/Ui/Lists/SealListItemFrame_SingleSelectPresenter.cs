/*
 * Marks a list cell when the seal in it is the chosen one. The cell's seal comes from the icon
 * inside the frame and the chosen one from the list's observable; either can change alone, so both
 * are kept and compared again on each change. InitializeAfterChild has to run once the icon is a
 * child of the frame.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The frame of a list from which one seal is chosen.</summary>
public sealed class SealListItemFrame_SingleSelectPresenter : BasePresenter, ISealListItemFrame
{
    readonly SealListItemFrame_SingleSelectView _view = new();
    SealIconPresenter? _sealIconPresenter;
    SealDTO? _currentSeal;
    SealDTO? _selectedSeal;

    public SealListItemFrame_SingleSelectPresenter() => _view.Object.Add(this);

    public SceneObject SealIconParent => _view.SealIconParent;

    /// <summary>Makes the frame follow the list's selection.</summary>
    public void SubscribeSelectedSeal(Observable<SealDTO?> selectedObservable, SealDTO? targetSeal = null)
    {
        selectedObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
        if (targetSeal is not null)
            OnChangeSelectedSeal(targetSeal);
    }

    public void OnChangeSelectedSeal(SealDTO? seal)
    {
        _selectedSeal = seal;
        ShowSelected();
    }

    public void OnChangeCurrentSeal(SealDTO? seal)
    {
        _currentSeal = seal;
        // Comes before ShowSelected because it creates the reflection that ShowSelected animates.
        _view.Initialize(seal);
        _view.LimitBreakView.Initialize(seal);
        ShowSelected();
    }

    void ShowSelected() => _view.ShowSelected(_selectedSeal?.SealCode == _currentSeal?.SealCode);

    public void InitializeAfterChild()
    {
        _sealIconPresenter = _view.Object.GetInChildren<SealIconPresenter>(inactive: true);
        if (_sealIconPresenter is null)
            return;
        // Subscribed before the icon is initialized, so that a seal set during that call also
        // reaches the frame.
        _sealIconPresenter.CurrentSealObservable.Subscribe(OnChangeCurrentSeal).AddTo(this);
        _sealIconPresenter.Initialize(isShowDetailDialog: false);
    }
}
