using Tarvo.Art;

namespace Tarvo.Presenter.MiniGame;

/// <summary>By how many plays the next head has moved closer.</summary>
public sealed class HeadCountEffectPresenter : FloatingPresenter
{
    readonly Label _text = Ui.Text(Type.Great with { Color = Palette.Gold });

    public HeadCountEffectPresenter() => _text.Sized(120, 70).Object.Add(this);

    public void Initialize(int effectedCount)
    {
        _text.Text = $"{-effectedCount}";
        Float("HeadCountFloating", new(100, 200));
    }
}
