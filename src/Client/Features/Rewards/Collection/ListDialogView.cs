using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>A list that is only looked at.</summary>
public sealed class ListDialogView : DialogView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(12);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public ListDialogView(string title)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.DarkenBelow();
        _infiniteScroll.Place.Stretch(60, 180, 76, 72);
        Body(Ui.Dialog(title, 1040, 900, Ui.Buttons(_closeButton)).Put(_infiniteScroll));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetRows(ObjectTemplate row, IReadOnlyList<object> rows, Action<SceneObject>? setUp = null)
    {
        _infiniteScroll.Fill(row, setUp);
        _infiniteScroll.UpdateItemData(rows);
    }

    /// <param name="pos">1 is the top.</param>
    public void MovePos(float pos) => _infiniteScroll.MovePos(pos);
}
