namespace Tarvo.View.Shared;

/// <summary>An icon with an optional value below it.</summary>
public sealed class EventEffectIconView : BaseView
{
    readonly LayoutElement _room;
    readonly Label _valueLabel = Ui.Text(Type.Small);
    readonly float _size;

    public EventEffectIconView(float size)
    {
        (_size, _room) = (size, RewardLayout.IconRoom(size));
        this.With(new VerticalGroup { Spacing = 6, Align = LayoutAlign.UpperCenter }).Put(_room, _valueLabel.Wide(size).Hidden());
    }

    /// <param name="own">The icon's own size.</param>
    public T CreateIcon<T>(float own)
        where T : Component, new()
    {
        // Scale a holder: an icon that is created in a hidden list resets its own scale when the list appears.
        var holder = new SceneObject("Holder");
        holder.Place.LocalScale = new(_size / own, _size / own, 1);
        _room.Put(holder);
        return ObjectTemplate.Of<T>().Copy<T>(holder);
    }

    public void SetValue(string text) => _valueLabel.Hidden(text.Length == 0).Text = text;
}
