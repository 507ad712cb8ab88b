using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>Seconds or shields that a head has given, or the shield that a miss has taken.</summary>
public sealed class FloatEffectPresenter : FloatingPresenter
{
    readonly FloatEffectView _view = new();

    public FloatEffectPresenter() => _view.Object.Add(this);

    public void InitializeForTimerEffect(FLOAT_TEXT_FONT_TYPE floatTextFontType, float time)
    {
        _view.ShowTimer(floatTextFontType, time);
        Float();
    }

    public void InitializeForShieldEffect(int addCount)
    {
        _view.ShowShield(addCount);
        Float();
    }

    void Float() => Float("Floating", new(0, 20));
}
