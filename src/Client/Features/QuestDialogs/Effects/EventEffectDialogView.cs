/*
 * Lays out two columns of bonus groups in one scroll area, of which the toggle shows one at a
 * time. CreateGroup adds a group to either column. SetContentSize has to follow the last group,
 * because it sizes the area by the groups that exist at that moment.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The bonuses of an event: those of the player's own units and seals, or all.</summary>
public sealed class EventEffectDialogView : DialogView
{
    const float MostHeight = 584;

    /// <summary>The height of a group with one row of icons.</summary>
    const float GroupStep = 292;

    readonly CustomScrollRect _scroll;
    readonly VerticalGroup _owned = Ui.Column().Gap(24).FillAcross();
    readonly VerticalGroup _all = Ui.Column().Gap(24).FillAcross().Hidden();
    readonly Label _about = Ui.Text(Type.Caption, "", TextAlign.MiddleLeft);
    readonly EmptyNote _empty = Ui.Empty("このイベントにボーナスはありません。");
    readonly CustomToggle _toggle = Ui.Check("すべて見る");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();

    public EventEffectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _toggle.ValueObservable.Subscribe(ShowSet);
        this.Put(_outOfDialogCloseButton);
        Body(
            Ui.Dialog(
                "イベントボーナス",
                1200,
                Ui.Row(_about.Grow(), _toggle.Room(260, 56)).FillAcross(),
                _scroll = Ui.ScrollColumn(MostHeight, _owned, _all, _empty),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>
    /// Switches both columns and the caption in one step, so that exactly one column is active and
    /// the caption matches it.
    /// </summary>
    void ShowSet(bool isAll)
    {
        (_owned.Object.Active, _all.Object.Active) = (!isAll, isAll);
        _about.Text = isAll ? "すべての対象を最大まで育てたときのボーナスです" : "いま持っているユニットとシールのボーナスです";
    }

    /// <summary>Sets one height for both sets, so that the toggle stays in its place.</summary>
    public void SetContentSize()
    {
        // Counts the full set even while it is hidden. Groups in the owned set don't affect the
        // height or the empty note.
        var groups = _all.Object.Children.Count;
        _empty.Object.Active = groups == 0;
        // 0 or 1 group gives 292 and 2 give 584. From 3 on the height stays at 584 and the rest is
        // reached by scrolling.
        _scroll.High(Math.Clamp(groups * GroupStep, GroupStep, MostHeight));
    }

    public EventEffectGroupPresenter CreateGroup(bool isAll) =>
        ObjectTemplate.Of<EventEffectGroupPresenter>().Copy<EventEffectGroupPresenter>((isAll ? _all : _owned).Object);
}
