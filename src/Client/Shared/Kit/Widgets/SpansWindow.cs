namespace Tarvo.Shared;

/// <summary>Enlarges a picture of the reference width with a wider window, so that it still reaches from edge to edge.</summary>
public sealed class SpansWindow : Component
{
    protected override void OnEnabled()
    {
        Stage.Current.Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= Fit;

    void Fit() => Place.LocalScale = new(Stage.Current.Screen.Width / Screen.ReferenceWidth);
}
