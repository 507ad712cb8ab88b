namespace Tarvo.View.Shared;

partial class NewItemOverlayView
{
    /// <summary>The objects of one look, and the two timelines by which it can appear.</summary>
    public sealed class RarityPair
    {
        public required SceneObject Target { get; init; }
        public required TimelinePlayer Director { get; init; }
        public required Timeline Playable1 { get; init; }
        public required Timeline Playable2 { get; init; }
        public required Label NameLabel { get; init; }
        public required Label SecondNameLabel { get; init; }

        /// <summary>The parent of the seal or the figure.</summary>
        public required SceneObject ItemParent { get; init; }
        public required SceneObject NewMark { get; init; }
        public required SceneObject Rarity { get; init; }
        public required SceneObject Decoration { get; init; }
        public required Sticker Rays { get; init; }

        /// <summary>Behind the seal's picture.</summary>
        public SealGroundView SealGround { get; } = new();
        public Image SealImage { get; } = new() { TakesHits = false };
    }
}
