using Songs;

// dotnet run --project tools/Songs [-- name ...]   remakes charts, recordings and sounds from their sources
return Workshop.Run(args);
