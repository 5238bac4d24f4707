using Songs;

// dotnet run --project tools/Songs [-- name ...]   remakes charts, recordings and sounds from their sources
try
{
    return Workshop.Run(args);
}
catch (FormatException mistake)
{
    // What is written wrong in a score is the musician's to mend, who has no use for a stack.
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
