using Mirel.Engine;
using Tarvo.Model.Master;

namespace Tarvo.View.Loading;

/// <summary>One tip in words. Before the game knows any, its sheet isn't shown.</summary>
sealed class TextTips : Component, ILoadingTips
{
    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    readonly Label _text = Ui.Text(Type.Question);

    public TextTips()
    {
        Place.Stretch();
        _text.Place.Stretch();
        this.Put(_text);
    }

    public void Show(string kindCode)
    {
        _text.Text = _tipsMasterModel.GetTipsMaster(kindCode)?.Content ?? "";
        if (_text.Text.Length == 0)
            Object.GetInParents<Panel>()!.Object.Active = false;
    }
}
