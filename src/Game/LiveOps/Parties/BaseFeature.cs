using System.Text.Json.Serialization;

namespace Game.LiveOps;

/// <summary>One thing that a party changes. Its kind stands in its file as "type".</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "type")]
[JsonDerivedType(typeof(APFeature), PartyConstants.TypeAP)]
[JsonDerivedType(typeof(SOTDFeature), PartyConstants.TypeSOTD)]
[JsonDerivedType(typeof(AlbumFeature), PartyConstants.TypeAlbum)]
[JsonDerivedType(typeof(AlbumPromoFeature), PartyConstants.TypeCrossPromo)]
[JsonDerivedType(typeof(MainMenuFeature), PartyConstants.TypeMainMenu)]
[JsonDerivedType(typeof(ResultFeature), PartyConstants.TypeResult)]
[JsonDerivedType(typeof(LoadingFeature), PartyConstants.TypeLoading)]
[JsonDerivedType(typeof(SfxFeature), PartyConstants.TypeSfx)]
public abstract class BaseFeature;
