/*
 * Chooses the list of pictures once in Initialize, then moves through it with the left and right
 * buttons. Both buttons and the first display go through ShowTips, which keeps _currentTipsIndex
 * within the list and updates the number, the buttons and the picture together. The close button
 * and an empty list give the same answer.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// Pages through the pictures of the event's section, or of the regular damage challenge. Closes at once if there are none.
/// </summary>
public sealed class EventPagenateTipsPresenter : BaseDialogPresenter<EventPagenateTipsView>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<EventPagenateTipsPresenter>();

    [Inject]
    readonly Model.EventMap.SceneModel _eventMapSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    string[] _pages = [];
    int _currentTipsIndex;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseObservable, ButtonMode.BUNDLE_DENY);
        _view.onClick_LeftButton.Subscribe(_ => ShowTips(_currentTipsIndex - 1)).AddTo(this);
        _view.onClick_RightButton.Subscribe(_ => ShowTips(_currentTipsIndex + 1)).AddTo(this);
        if (_eventMapSceneModel.GetCurrentEventSectionMaster is { } section)
            _pages = [.. Enumerable.Range(0, section.TipsCount).Select(section.GetTipsAssetName)];
        else if (
            _eventMapSceneModel.EventMaster is null
            && _regularMasterModel.GetOpenRegularSectionMasterForDamageRanking() is { } regular
        )
            _pages = [.. Enumerable.Range(0, regular.TipsCount).Select(regular.GetTipsAssetName)];
        ShowTips(0);
    }

    void ShowTips(int index)
    {
        // Must come before the clamp, which throws when its upper limit is -1.
        if (_pages.Length == 0)
        {
            Answer(ButtonMode.BUNDLE_DENY);
            return;
        }
        // With three pages, left on the first stays at 0 and right on the last stays at 2.
        _currentTipsIndex = Math.Clamp(index, 0, _pages.Length - 1);
        // The number counts from 1, the buttons from 0: the first of three pages passes 1 and 3
        // here, then 0 and 2.
        _view.SetPageNumber(_currentTipsIndex + 1, _pages.Length);
        _view.UpdateButton(_currentTipsIndex, _pages.Length - 1);
        _view.Show(_pages[_currentTipsIndex]).Forget();
    }
}
